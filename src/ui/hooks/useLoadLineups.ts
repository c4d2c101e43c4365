import { useSelector } from 'react-redux';

import type { Actions } from '../../api';
import { areLineupsAnnounced } from '../../core/matches/lineups';
import type { Id } from '../../core/records/id';
import type { RootState } from '../../core/store';
import { useEnsureLoaded } from './useEnsureLoaded';

/** Loads the players once the lineups are out, since only the players' records contain them. */
export function useLoadLineups(matchId: Id, actions: Pick<Actions, 'playersByMatchId'>): void {
  const isMissing = useSelector(({ leaguesReducer }: RootState) => {
    const { match_status: status, playing_xi_added: areOut } =
      leaguesReducer.matchData[matchId] ?? {};
    if (!areOut || status !== 'upcoming') return false;
    return !areLineupsAnnounced(leaguesReducer.squadsByMatchId[matchId]?.players);
  });
  useEnsureLoaded(!isMissing, () => actions.playersByMatchId(matchId));
}
