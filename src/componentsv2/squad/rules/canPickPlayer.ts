import type { Player } from '../../../core/records/squad';
import { allPicks, type Picks } from './picks';
import { sportRules, type SportRules } from './sportRules';
import { picksOf, type TeamCountMap } from './teams';

/** What decides who may come next. */
export interface Selection {
  picks: Picks;
  creditsLeft: number;
  teams: TeamCountMap;
}

/** Why a player may not be picked: a full squad, the price, too many of the team, or no room for the role. */
export type Obstacle = 'size' | 'credits' | 'team' | 'role';

/** Whether one more of the role leaves the other roles room for what they need. */
function hasRoom({ size, roles }: SportRules, role: string, countOf: (role: string) => number) {
  const taken = roles.map((one) =>
    one.role === role ? countOf(role) : Math.max(countOf(one.role), one.minimum),
  );
  return taken.reduce((sum, count) => sum + count, 0) < size;
}

export function obstacleTo(
  player: Player,
  { picks, creditsLeft, teams }: Selection,
  rules: SportRules,
): Obstacle | undefined {
  if (allPicks(picks).length >= rules.size) return 'size';
  if ((player.event_player_credit ?? 0) > creditsLeft) return 'credits';
  if (picksOf(teams, player) >= rules.perTeam) return 'team';

  const countOf = (role: string): number => {
    const place = rules.roles.find((one) => one.role === role);
    return place ? picks[place.list].length : 0;
  };
  const place = rules.roles.find((one) => one.role === player.role);
  if (!place) return 'role';
  const count = countOf(place.role);
  const isFirstNeeded = count === 0 && place.minimum > 0;
  const fits = count < place.maximum && hasRoom(rules, place.role, countOf);
  return isFirstNeeded || fits ? undefined : 'role';
}

export const canPickPlayer = (player: Player, selection: Selection, rules: SportRules): boolean =>
  obstacleTo(player, selection, rules) === undefined;

/** Whether one more player of a cricket role fits beside these, whatever he costs and whoever he plays for. */
export function cricketPlayerSelectionCheck(
  players: readonly Pick<Player, 'role'>[],
  role: string,
  newCriteria = false,
  total = 11,
): boolean {
  const rules = { ...sportRules(1, { newCriteria }), size: total };
  const countOf = (name: string) => players.filter((player) => player.role === name).length;
  return rules.roles.some((one) => one.role === role) && hasRoom(rules, role, countOf);
}
