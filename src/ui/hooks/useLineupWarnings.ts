import { useMemo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';

import { type LineupWarning, lineupWarning } from '../../core/matches/lineupWarning';
import type { Id } from '../../core/records/id';
import type { Squad } from '../../core/records/squad';
import type { RootState } from '../../core/store';

/** Returns a function that finds the players of a squad who are not in the lineups. */
export function useLineupWarnings(matchId: Id): (squad: Squad) => LineupWarning | undefined {
  const match = useSelector(({ leaguesReducer }: RootState) => {
    const { match_status, playing_xi_added, is_unconfirmed_xi, sportId } =
      leaguesReducer.matchData[matchId] ?? {};
    return { match_status, playing_xi_added, is_unconfirmed_xi, sportId };
  }, shallowEqual);
  const players = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.squadsByMatchId[matchId]?.players,
  );
  return useMemo(() => (squad) => lineupWarning(squad, match, players), [match, players]);
}
