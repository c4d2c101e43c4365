import { lazy, type ComponentType, type Ref } from 'react';

import type { NavigationService, RouteParams } from './NavigationService';

/** What the user was about to do when the gate stopped him; nothing when the root component asks. */
export type GateTrigger = ({ type?: string; deposit_amount?: number } & RouteParams) | null;

export interface LocationGateHandle {
  checkRestriction: (trigger: GateTrigger, isDeposit: boolean, fromScreen: string) => void;
}

interface LocationGateProps {
  ref: Ref<LocationGateHandle>;
  navigation: typeof NavigationService;
  /** Lets the user through. */
  triggerAction: (trigger: GateTrigger) => void;
  showRestrictionModal: () => void;
  cachesShowRestrictionModal: () => void;
}

/**
 * What stands beside the navigator for as long as the app runs:
 *   FeedbackSurveySheet: lazy(() =>
    import('../componentsv2/support/FeedbackSurveySheet').then((file) => ({
      default: file.FeedbackSurveySheet,
    })),
  ),
  LocationGate: lazy(() => import('../componentsv2/…')),
 * What is missing is left out. Without the gate nobody is stopped, without the sheet nobody is asked.
 */
export const companions: {
  LocationGate?: ComponentType<LocationGateProps>;
  FeedbackSurveySheet?: ComponentType;
} = {
  FeedbackSurveySheet: lazy(() =>
    import('../componentsv2/support/FeedbackSurveySheet').then((file) => ({
      default: file.FeedbackSurveySheet,
    })),
  ),
  LocationGate: lazy(() =>
    import('../componentsv2/kyc/location/LocationGate').then((file) => ({
      default: file.LocationGate,
    })),
  ),
};
