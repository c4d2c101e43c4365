import { announcedTeams } from '../../../core/matches/lineups';
import { sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { getAllPicks } from '../rules/picks';
import type { SquadState } from '../selection/squadReducer';

/**
 * Returns the picked players who are not in the announced lineup of their team. Always empty in
 * football.
 */
export function findPicksOutsideLineup(
  { picks, rules }: Pick<SquadState, 'picks' | 'rules'>,
  players: readonly Player[] = [],
): Player[] {
  if (rules.sport === 'football') return [];
  const teams = announcedTeams(players);
  // A pick is a copy from the time of the tap. The lineup may have been announced since.
  return getAllPicks(picks)
    .map((pick) => players.find(({ id }) => sameId(id, pick.id)) ?? pick)
    .filter((player) => player.is_playing === false && teams.has(player.team_id));
}
