import type { Player } from '../../../core/records/squad';
import type { Selection } from './canPickPlayer';
import type { SportRules } from './sportRules';
import { LEAST_OF_A_TEAM, picksOf } from './teams';

/**
 * Why a cricket pick cannot become the supersub, who leaves the squad: it would miss the only one of a
 * role, or have too few of a team.
 */
export function superSubObstacle(
  player: Player,
  { picks, teams }: Pick<Selection, 'picks' | 'teams'>,
  { roles }: Pick<SportRules, 'roles'>,
): 'role' | 'team' | undefined {
  const place = roles.find(({ role, minimum }) => role === player.role && minimum > 0);
  if (place && picks[place.list].length === 1) return 'role';
  return picksOf(teams, player) === LEAST_OF_A_TEAM ? 'team' : undefined;
}
