import type { Player } from '../../../core/records/squad';
import { getAllPicks, type Picks } from './picks';
import { getSportRules, type SportRules } from './sportRules';
import { countTeamPicks, type TeamCountMap } from './teams';

export interface Selection {
  picks: Picks;
  creditsLeft: number;
  teams: TeamCountMap;
}

/**
 * Why a player can't be picked: the squad is full, too few credits, too many players of the team,
 * or no room for the role.
 */
export type PickObstacle = 'size' | 'credits' | 'team' | 'role';

/** True if another player of the role leaves enough room for the minimum of the other roles. */
function hasRoom({ size, roles }: SportRules, role: string, countOf: (role: string) => number) {
  const taken = roles.map((one) =>
    one.role === role ? countOf(role) : Math.max(countOf(one.role), one.minimum),
  );
  return taken.reduce((sum, count) => sum + count, 0) < size;
}

export function getPickObstacle(
  player: Player,
  { picks, creditsLeft, teams }: Selection,
  rules: SportRules,
): PickObstacle | undefined {
  if (getAllPicks(picks).length >= rules.size) return 'size';
  if ((player.event_player_credit ?? 0) > creditsLeft) return 'credits';
  if (countTeamPicks(teams, player) >= rules.maxPerTeam) return 'team';

  const countOf = (role: string): number => {
    const squadRole = rules.roles.find((one) => one.role === role);
    return squadRole ? picks[squadRole.list].length : 0;
  };
  const squadRole = rules.roles.find((one) => one.role === player.role);
  if (!squadRole) return 'role';
  const count = countOf(squadRole.role);
  const isFirstNeeded = count === 0 && squadRole.minimum > 0;
  const fits = count < squadRole.maximum && hasRoom(rules, squadRole.role, countOf);
  return isFirstNeeded || fits ? undefined : 'role';
}

export const canPickPlayer = (player: Player, selection: Selection, rules: SportRules): boolean =>
  getPickObstacle(player, selection, rules) === undefined;

/** True if another player of the cricket role fits into the squad. Ignores credits and teams. */
export function cricketPlayerSelectionCheck(
  players: readonly Pick<Player, 'role'>[],
  role: string,
  newCriteria = false,
  total = 11,
): boolean {
  const rules = { ...getSportRules(1, { newCriteria }), size: total };
  const countOf = (name: string) => players.filter((player) => player.role === name).length;
  return rules.roles.some((one) => one.role === role) && hasRoom(rules, role, countOf);
}
