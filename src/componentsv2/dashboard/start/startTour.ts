import { actions } from '../../../api';
import { isTourPending } from '../../../core/storage/newUserTour';
import { store } from '../../../core/store';

/** Starts the tour for new users, or restarts it at its first step. */
export async function startTour(): Promise<void> {
  const isPending = await isTourPending();
  if (!isPending && !store.getState().userReducer.tooltipCoachMarkStatus) return;
  actions.setTooltipCoachMarks(true);
  actions.TooltipCoachMarkSteps(1);
}
