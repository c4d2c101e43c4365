import { useSelector } from 'react-redux';

import type { Actions } from '../api';
import { areLineupsAnnounced } from '../core/lineups';
import type { Id } from '../core/records/id';
import type { RootState } from '../core/store';
import { useEnsureLoaded } from './useEnsureLoaded';

/** The match's record says that the lineups are out, its players who is in them: both are needed. */
export function useLoadLineups(matchId: Id, actions: Pick<Actions, 'playersByMatchId'>): void {
  const isMissing = useSelector(({ leaguesReducer }: RootState) => {
    const { match_status: status, playing_xi_added: areOut } =
      leaguesReducer.matchData[matchId] ?? {};
    if (!areOut || status !== 'upcoming') return false;
    return !areLineupsAnnounced(leaguesReducer.squadsByMatchId[matchId]?.players);
  });
  useEnsureLoaded(!isMissing, () => actions.playersByMatchId(matchId));
}
