/*
 * Reads the player statistics of one match from the store and has them requested through the given
 * action while they are missing.
 */
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { sameId, type Id } from '../../../core/records/id';
import type { PlayerStatsHistory } from '../../../core/records/statistics';
import type { RootState } from '../../../core/store';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';

/** Returns the recent matches of all players in a match. Undefined until loaded. */
export function usePlayerStats(
  matchId: Id,
  actions: Pick<Actions, 'getPlayerStats'>,
): PlayerStatsHistory | undefined {
  // The store holds statistics next to the id of their match, so those of another match count as
  // not loaded.
  const stats = useSelector(({ leaguesReducer }: RootState) =>
    sameId(leaguesReducer.playerStatsMatchId, matchId) ? leaguesReducer.playerStats : undefined,
  );
  useEnsureLoaded(!!stats, () => actions.getPlayerStats(matchId));
  return stats;
}
