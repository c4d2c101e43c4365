import { useSelector } from 'react-redux';

import { hasBegun } from '../core/matchPhase';
import type { Id } from '../core/records/id';
import type { RootState } from '../core/store';
import { useHasPassed } from './useServerNow';

/**
 * Whether nobody can join a match any more. Its record may say so before its time has come, and still call it
 * upcoming afterwards.
 */
export function useMatchBegun(matchId: Id = ''): boolean {
  const match = useSelector(({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId]);
  const hasPassed = useHasPassed(Date.parse(match?.matchDate ?? ''));
  return hasBegun(match?.matchStatus) || hasPassed;
}
