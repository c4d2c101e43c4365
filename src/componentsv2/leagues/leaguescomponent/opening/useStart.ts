import { useEffect } from 'react';

import type { Actions } from '../../../../api';
import { askAgain } from '../../../../core/askAgain';
import { hasBegun } from '../../../../core/matchPhase';
import type { Id } from '../../../../core/records/id';
import type { MatchStatus } from '../../../../core/records/match';
import { store } from '../../../../core/store';
import { useIsConnected } from '../../../../ui/useIsConnected';
import { useHasPassed } from '../../../../ui/useServerNow';

/** So soon after its start a match is looked up: not by all phones at the same moment. */
const PAUSE = 3000;

/** Looks a match up once its time has come, until it is known to have begun. */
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
    return askAgain(ask, { first: PAUSE, isAsked: true });
  }, [isDue, isConnected, actions, matchId]);
}
