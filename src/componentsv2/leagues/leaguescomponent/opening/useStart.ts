import { useEffect } from 'react';

import type { Actions } from '../../../../api';
import { askAgain } from '../../../../core/askAgain';
import { hasBegun } from '../../../../core/matchPhase';
import type { Id } from '../../../../core/records/id';
import type { MatchStatus } from '../../../../core/records/match';
import { store } from '../../../../core/store';
import { useIsConnected } from '../../../../ui/useIsConnected';
import { useHasPassed } from '../../../../ui/useServerNow';

/**
 * Looks a match up once its time has come, until it is known to have begun. All phones reach the start together,
 * so each of them asks at some moment of the ten seconds that follow.
 */
export function useStart(
  matchId: Id,
  matchStatus: MatchStatus | undefined,
  matchDate: string | undefined,
  actions: Actions,
): void {
  const isConnected = useIsConnected();
  const isDue = useHasPassed(Date.parse(matchDate ?? '')) && matchStatus === 'upcoming';
  useEffect(() => {
    if (!isDue || !isConnected) return;
    const ask = async () => {
      await actions.matchByMatchId(matchId);
      return hasBegun(store.getState().leaguesReducer.matchData[matchId]?.matchStatus);
    };
    return askAgain(ask, { first: 2000 + 8000 * Math.random(), isAsked: true });
  }, [isDue, isConnected, actions, matchId]);
}
