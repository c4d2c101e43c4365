import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../api';
import { keepTour } from '../core/newUserTour';
import { store, type RootState } from '../core/store';

/** The last step, after the first league: it ends by itself. */
const JOINED = 4;

/**
 * The tour of a new user leads to a first league, and hides the way to all else until then. Where there is
 * none to join, it is over.
 */
export function useTourInVain(isInVain: boolean): void {
  const isOn = useSelector(({ userReducer }: RootState) => userReducer.tooltipCoachMarkStatus);
  useEffect(() => {
    if (!isOn || !isInVain) return;
    if (store.getState().userReducer.tooltipCoachMarkSteps < JOINED)
      actions.TooltipCoachMarkSteps(0);
    actions.setTooltipCoachMarks(false);
    void keepTour(true);
  }, [isOn, isInVain]);
}
