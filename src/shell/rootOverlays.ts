import type { Ref } from 'react';

import { announcePayouts, resumePayments } from '../api/resumePayments';
import { store } from '../core/store';
import { lazyComponent } from '../ui/lazyComponent';
import type { NavigationService, RouteParams } from './NavigationService';

/** What the user was about to do when the gate stopped him; nothing when the root component asks. */
export type GateTrigger = ({ type?: string; deposit_amount?: number } & RouteParams) | null;

export interface LocationGateHandle {
  checkRestriction: (trigger: GateTrigger, isDeposit: boolean, fromScreen: string) => void;
  /** Whatever a check that still runs comes to, nothing follows from it, and nothing is asked for it any more. */
  dropCheck: () => void;
}

interface LocationGateProps {
  ref: Ref<LocationGateHandle>;
  navigation: typeof NavigationService;
  /** Lets the user through. */
  triggerAction: (trigger: GateTrigger) => void;
  showRestrictionModal: () => void;
  cachesShowRestrictionModal: () => void;
}

/** What stands beside the navigator for as long as the app runs. */
export const FeedbackSurveySheet = lazyComponent(() =>
  import('../componentsv2/support/FeedbackSurveySheet').then((file) => file.FeedbackSurveySheet),
);

export const LocationGate = lazyComponent<LocationGateProps>(() =>
  import('../componentsv2/kyc/location/LocationGate').then((file) => file.LocationGate),
);

/**
 * Goes on with the payments and deposits that had no result when the app was closed, or the user
 * signed out.
 */
export async function resumeAllPayments(): Promise<void> {
  void store.dispatch(resumePayments());
  void store.dispatch(announcePayouts());
  const { followDeposits } = await import('../api/deposits');
  void store.dispatch(followDeposits());
}
