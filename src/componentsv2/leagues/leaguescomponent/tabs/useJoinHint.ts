import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { Id } from '../../../../core/records/id';
import type { RootState } from '../../../../core/store';
import { useSquadsLength } from './useSquadsLength';

/**
 * The last step of the tour for new users: once they have a squad, a hint points at the first
 * league.
 */
export function useJoinHint(matchId: Id) {
  const squadsLength = useSquadsLength(matchId) ?? 0;
  const isTour = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  const step = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkSteps);
  const [isHintDue, setHintDue] = useState(squadsLength > 0);
  const [lastLength, setLastLength] = useState(squadsLength);
  if (lastLength !== squadsLength) {
    setLastLength(squadsLength);
    if (lastLength === 0 && squadsLength === 1 && step !== 4) setHintDue(true);
  }
  return { isHinted: isTour && isHintDue, hideHint: () => setHintDue(false) };
}
