import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { loadPointStatistics } from '../../../api/loadPointStatistics';
import { retryWithBackoff } from '../../../core/async/retryWithBackoff';
import { hasBegun } from '../../../core/matches/matchPhase';
import type { Id } from '../../../core/records/id';
import type { MatchStatus } from '../../../core/records/match';
import { store, type RootState } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';
import { useIsConnected } from '../../../ui/hooks/useIsConnected';
import { usePollRanks } from '../joined/usePollRanks';
import { joinedLeague, type LeagueKey } from './useStandings';

interface Options {
  league: LeagueKey;
  sportId: Id;
  matchStatus?: MatchStatus;
  hasInvited?: boolean;
  actions: Actions;
}

/**
 * Loads everything about the league except its standings. Returns the number of unread messages in
 * the league's chat.
 */
export function useLoadLeagueDetails(options: Options): number {
  const { league, sportId, matchStatus, hasInvited, actions } = options;
  const { matchId, leagueId } = league;
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  const isInStore = useSelector((state: RootState) => !!joinedLeague(state, league));
  usePollRanks(matchId, isInStore, actions);

  const loadLeague = useEffectEvent(() => {
    // Results can be corrected after the end.
    if (!isInStore || hasInvited || hasBegun(matchStatus)) {
      void actions.joinedLeaguesByMatchId(matchId);
    }
  });
  useEffect(() => {
    if (isFocused && isConnected) loadLeague();
  }, [isFocused, isConnected]);

  useEffect(() => {
    if (isConnected) return retryWithBackoff(() => actions.mySquadsByMatchId(matchId));
  }, [isConnected, actions, matchId]);
  useEffect(() => {
    if (isConnected && leagueId)
      return retryWithBackoff(() => actions.getInvidualLeaguesById(leagueId));
  }, [isConnected, actions, leagueId]);

  const loadStatistics = useEffectEvent(() => {
    const match = store.getState().leaguesReducer.matchData[matchId];
    void loadPointStatistics(actions, matchId, { ...match, sportId });
  });
  const hasStarted = hasBegun(matchStatus);
  useEffect(() => {
    if (hasStarted) loadStatistics();
  }, [hasStarted]);

  return useLeagueChat(league, isFocused && matchStatus !== 'completed');
}

/** Joins the league's chat room, and returns the number of unread messages. */
function useLeagueChat({ matchId, leagueId }: LeagueKey, isOpen: boolean): number {
  const [unreadChats, setUnreadChats] = useState(0);
  useEffect(() => {
    const userId = store.getState().userReducer.userData.id;
    if (!isOpen || !userId || !leagueId) return;
    // Loads the chat client on demand.
    import('../../../shell/joinLeagueChat')
      .then(({ joinLeagueChat }) => joinLeagueChat(userId, matchId, leagueId))
      .then(
        (unread) => setUnreadChats((current) => unread ?? current),
        () => {},
      );
  }, [isOpen, matchId, leagueId]);
  return unreadChats;
}
