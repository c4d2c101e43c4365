import { useEffect } from 'react';

import type { Actions } from '../../api';
import { retryWithBackoff } from '../../core/async/retryWithBackoff';
import { hasBegun } from '../../core/matches/matchPhase';
import type { Id } from '../../core/records/id';
import type { MatchStatus } from '../../core/records/match';
import { store } from '../../core/store';
import { app } from '../../platform/app';
import { useIsConnected } from './useIsConnected';
import { useHasPassed } from './useServerNow';

/**
 * Requests the match from its start time until its status shows that it has begun. The first
 * request has a random delay of up to ten seconds, since all phones reach the start time together.
 */
export function usePollMatchStart(
  matchId: Id,
  matchStatus: MatchStatus | undefined,
  matchDate: string | undefined,
  actions: Actions,
): void {
  const isConnected = useIsConnected();
  const isDue = useHasPassed(Date.parse(matchDate ?? '')) && matchStatus === 'upcoming';
  useEffect(() => {
    if (!isDue || !isConnected) return;
    const requestMatch = async () => {
      // `isConnected` does not change while another screen covers this one.
      if (app.getState() !== 'active') return false;
      await actions.matchByMatchId(matchId);
      return hasBegun(store.getState().leaguesReducer.matchData[matchId]?.matchStatus);
    };
    return retryWithBackoff(requestMatch, { first: 2000 + 8000 * Math.random(), delayFirst: true });
  }, [isDue, isConnected, actions, matchId]);
}
