import { actions } from '../../../api';
import { isTourPending } from '../../../core/newUserTour';
import { store } from '../../../core/store';

/** Shows new users the way to their first league, from its first step. */
export async function startTour(): Promise<void> {
  const isPending = await isTourPending();
  if (!isPending && !store.getState().userReducer.tooltipCoachMarkStatus) return;
  actions.setTooltipCoachMarks(true);
  actions.TooltipCoachMarkSteps(1);
}
