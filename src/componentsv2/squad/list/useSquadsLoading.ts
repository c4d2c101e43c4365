import { useEffect, useEffectEvent } from 'react';

import type { Actions } from '../../../api';
import { loadPointStatistics } from '../../../api/loadPointStatistics';
import type { Id } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { useFollowedScore } from '../../../ui/useFollowedScore';

interface SquadsLoading {
  matchId: Id;
  match: Pick<MatchData, 'sportId' | 'match_status' | 'match_type'>;
  leagueId?: Id;
  actions: Actions;
  navigation: Pick<Navigation, 'addListener'>;
}

/** What previews and statistics of the squads' players need, and where the squads are when one comes back. */
export function useSquadsLoading(loading: SquadsLoading): void {
  const { matchId, match, leagueId, actions, navigation } = loading;
  const { match_status: status, sportId } = match;

  const loadStatistics = useEffectEvent(() => {
    if (status === 'upcoming') void actions.getPlayerStats(matchId);
    const hasBegun = !!status && status !== 'upcoming';
    if (hasBegun || Number(sportId) === 3) void loadPointStatistics(actions, matchId, match);
  });
  useEffect(() => loadStatistics(), [status]);

  const loadPlayers = useEffectEvent(() => void actions.playersByMatchId(matchId));
  useEffect(() => loadPlayers(), []);

  // Brings the players, too.
  useFollowedScore(matchId, status === 'ongoing', () => actions.mySquadsByMatchId(matchId));

  const refresh = useEffectEvent(() => {
    if (leagueId !== undefined) void actions.squadsByLeagueId(matchId, leagueId);
    void actions.joinedLeaguesByMatchId(matchId);
  });
  useEffect(() => {
    const subscription = navigation.addListener('willFocus', () => refresh());
    return () => subscription.remove();
  }, [navigation]);
}
