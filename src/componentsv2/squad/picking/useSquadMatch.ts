import { useMemo } from 'react';

import { areLineupsDue } from '../../../core/matches/areLineupsDue';
import { disambiguateNames } from '../../../core/matches/players';
import type { Id } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { Player, Squad } from '../../../core/records/squad';
import type { LeaguesState } from '../../../core/store/leaguesState';
import { getTeams, type RealTeam } from '../rules/teams';

/** Fields are undefined until loaded. */
export interface SquadMatch {
  matchId: Id;
  match?: MatchData;
  /** All players of the match. */
  players?: readonly Player[];
  teamA?: RealTeam;
  teamB?: RealTeam;
  mySquads?: readonly Squad[];
}

/** True if lineups may be announced. The players and the match are not updated at the same time. */
export const mayHaveLineups = ({ match, players }: SquadMatch): boolean =>
  areLineupsDue(match?.date) ||
  !!match?.playing_xi_added ||
  !!players?.some((player) => player.is_playing);

export function useSquadMatch(
  { matchData, squadsByMatchId }: LeaguesState,
  matchId: Id,
): SquadMatch {
  const match = matchData[matchId];
  const { players: saved, squads: mySquads } = squadsByMatchId[matchId] ?? {};
  const players = useMemo(() => saved && disambiguateNames(saved), [saved]);
  return useMemo(() => {
    const [teamA, teamB] = getTeams(players ?? []);
    return { matchId, match, players, teamA, teamB, mySquads };
  }, [matchId, match, players, mySquads]);
}
