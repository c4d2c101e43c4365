import { useEffect, useEffectEvent } from 'react';

import type { Actions } from '../../../api';
import { loadPointStatistics } from '../../../api/loadPointStatistics';
import { hasBegun } from '../../../core/matches/matchPhase';
import { KABADDI } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { useReloadOnScoreChange } from '../../../ui/hooks/useReloadOnScoreChange';

interface LoadOptions {
  matchId: Id;
  match: Pick<MatchData, 'sportId' | 'match_status' | 'match_type'>;
  leagueId?: Id;
  /** True if the squads are loaded, even if there are none. */
  hasSquads: boolean;
  actions: Actions;
  navigation: Pick<Navigation, 'addListener'>;
}

/** Loads what previews and statistics need, and reloads the user's leagues on focus. */
export function useLoadSquadPlayers(options: LoadOptions): void {
  const { matchId, match, leagueId, actions, navigation } = options;
  const { match_status: status, sportId } = match;

  const loadStatistics = useEffectEvent(() => {
    if (status === 'upcoming') void actions.getPlayerStats(matchId);
    if (hasBegun(status) || Number(sportId) === KABADDI)
      void loadPointStatistics(actions, matchId, match);
  });
  useEffect(() => loadStatistics(), [status]);

  // The response also contains the players.
  const loadSquads = () => actions.mySquadsByMatchId(matchId);
  // Squads in the store may be old: another phone may have saved one since.
  const reloadSquads = useEffectEvent(async () => {
    if (!options.hasSquads || !(await loadSquads())) void actions.playersByMatchId(matchId);
  });
  useEffect(() => void reloadSquads(), []);
  useEnsureLoaded(options.hasSquads, loadSquads);
  useReloadOnScoreChange(matchId, hasBegun(status), loadSquads);

  const refresh = useEffectEvent(() => {
    if (leagueId !== undefined) void actions.squadsByLeagueId(matchId, leagueId);
    void actions.joinedLeaguesByMatchId(matchId);
  });
  useEffect(() => {
    const subscription = navigation.addListener('willFocus', () => refresh());
    return () => subscription.remove();
  }, [navigation]);
}
