import { announcedTeams } from '../../../core/lineups';
import { sameId } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { getAllPicks } from '../rules/picks';
import type { SquadState } from '../selection/squadReducer';

/** The picks who are not in the lineup of their team, once that is known. Football's are not looked at. */
export function findPicksOutsideLineup(
  { picks, rules }: Pick<SquadState, 'picks' | 'rules'>,
  players: readonly Player[] = [],
): Player[] {
  if (rules.sport === 'football') return [];
  const teams = announcedTeams(players);
  // A pick was copied when he was tapped; the lineup may have come since.
  return getAllPicks(picks)
    .map((pick) => players.find(({ id }) => sameId(id, pick.id)) ?? pick)
    .filter((player) => player.is_playing === false && teams.has(player.team_id));
}
