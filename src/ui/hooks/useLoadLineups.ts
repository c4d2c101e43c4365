import { useSelector } from 'react-redux';

import type { Actions } from '../../api';
import { areLineupsAnnounced } from '../../core/matches/lineups';
import type { Id } from '../../core/records/id';
import type { RootState } from '../../core/store';
import { useEnsureLoaded } from './useEnsureLoaded';

/** True if the lineups are out, but the players were loaded before. */
export function areLineupsMissing({ leaguesReducer }: RootState, matchId: Id): boolean {
  const { match_status, playing_xi_added } = leaguesReducer.matchData[matchId] ?? {};
  if (!playing_xi_added || match_status !== 'upcoming') return false;
  return !areLineupsAnnounced(leaguesReducer.squadsByMatchId[matchId]?.players);
}

/** Loads the players once the lineups are out, since only the players' records contain them. */
export function useLoadLineups(matchId: Id, actions: Pick<Actions, 'playersByMatchId'>): void {
  const isMissing = useSelector((state: RootState) => areLineupsMissing(state, matchId));
  useEnsureLoaded(!isMissing, () => actions.playersByMatchId(matchId));
}
