import { actions } from '../../../api';
import { appStorage } from '../../../core/storage';
import { store } from '../../../core/store';

/** Whether a sign-up has left a tour behind that no joined league has ended yet. */
export function isTourWaiting(stored: string | null): boolean {
  try {
    const tour: unknown = JSON.parse(stored ?? 'null');
    if (typeof tour !== 'object' || tour === null) return false;
    return !(
      'tooltipCoachMarkFlowCompleted' in tour && tour.tooltipCoachMarkFlowCompleted === true
    );
  } catch {
    return false;
  }
}

/** Shows new users the way to their first league, from its first step. */
export async function startTour(): Promise<void> {
  const stored = await appStorage.get('tooltipCoachMarkASData').catch(() => null);
  if (!isTourWaiting(stored) && !store.getState().userReducer.tooltipCoachMarkStatus) return;
  actions.setTooltipCoachMarks(true);
  actions.TooltipCoachMarkSteps(1);
}
