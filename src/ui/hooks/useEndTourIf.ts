import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import { storeTourCompleted } from '../../core/storage/newUserTour';
import { store, type RootState } from '../../core/store';

/** The last step of the tour, after the first league. It ends by itself. */
const LAST_STEP = 4;

/**
 * Ends the tour for new users if they have joined a league, as on another phone, or if there is
 * none to join. The tour hides the tab bar, and with it the wallet and the logout.
 */
export function useEndTourIf(shouldEnd: boolean): void {
  const isTourRunning = useSelector(
    ({ userReducer }: RootState) => userReducer.tooltipCoachMarkStatus,
  );
  useEffect(() => {
    if (!isTourRunning || !shouldEnd) return;
    if (store.getState().userReducer.tooltipCoachMarkSteps < LAST_STEP)
      actions.TooltipCoachMarkSteps(0);
    actions.setTooltipCoachMarks(false);
    void storeTourCompleted(true);
  }, [isTourRunning, shouldEnd]);
}
