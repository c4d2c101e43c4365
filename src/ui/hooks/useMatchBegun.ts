import { useSelector } from 'react-redux';

import { hasBegun } from '../../core/matches/matchPhase';
import type { Id } from '../../core/records/id';
import type { RootState } from '../../core/store';
import { useHasPassed } from './useServerNow';

/**
 * True if the match can no longer be joined. Its status may change before the start time, and may
 * still be "upcoming" after it.
 */
export function useMatchBegun(matchId: Id = ''): boolean {
  const match = useSelector(({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]);
  const hasPassed = useHasPassed(Date.parse(match?.matchDate ?? ''));
  return hasBegun(match?.matchStatus) || hasPassed;
}
