import type { Ref } from 'react';

import { lazyComponent } from '../ui/layout/lazyComponent';
import type { NavigationService, RouteParams } from './NavigationService';

/** What the user wanted to do when the gate stopped them. Null if `App` starts the check. */
export type GateTrigger = ({ type?: string; deposit_amount?: number } & RouteParams) | null;

export interface LocationGateHandle {
  checkRestriction: (trigger: GateTrigger, isDeposit: boolean, fromScreen: string) => void;
  /** Cancels a check. It asks the user nothing more, and its result is ignored. */
  dropCheck: () => void;
}

interface LocationGateProps {
  ref: Ref<LocationGateHandle>;
  navigation: typeof NavigationService;
  /** Continues after a successful check. */
  triggerAction: (trigger: GateTrigger) => void;
  showRestrictionModal: () => void;
  cachesShowRestrictionModal: () => void;
}

/** Rendered beside the navigator for as long as the app runs. */
export const FeedbackSurveySheet = lazyComponent(() =>
  import('../componentsv2/support/FeedbackSurveySheet').then((file) => file.FeedbackSurveySheet),
);

export const LocationGate = lazyComponent<LocationGateProps>(() =>
  import('../componentsv2/kyc/location/LocationGate').then((file) => file.LocationGate),
);
