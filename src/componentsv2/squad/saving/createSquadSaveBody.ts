import type { SquadSaveBody } from '../../../api/squads';
import { sameId, type Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { getAllPicks } from '../rules/picks';
import { isPicked, type SquadState } from '../selection/squadReducer';

/** Undefined until the captain and the vice-captain are chosen. */
export function createSquadSaveBody(squad: SquadState, matchId: Id): SquadSaveBody | undefined {
  const { captain, viceCaptain, selectedSuperSub, rules } = squad;
  if (captain === undefined || viceCaptain === undefined) return undefined;
  const superSub = rules.isImpact ? selectedSuperSub?.id : undefined;
  const ids = getAllPicks(squad.picks).flatMap(({ id }) => id ?? []);
  return {
    squad: ids.filter((id) => !sameId(id, superSub)),
    captain_id: captain,
    vice_captain_id: viceCaptain,
    match_id: matchId,
    event_id: 1,
    ...(superSub !== undefined && { super_sub_player_id: superSub }),
  };
}

/** Returns the players who are not in the squad. The user chooses the supersub among them. */
export function getKabaddiBench(squad: SquadState, players: readonly Player[] = []) {
  const bench = players.filter((player) => !isPicked(squad, player));
  const filterByRole = (role: string) => bench.filter((player) => player.role === role);
  return {
    raider: filterByRole('Raider'),
    defenders: filterByRole('Defender'),
    allRounders: filterByRole('All-Rounder'),
  };
}
