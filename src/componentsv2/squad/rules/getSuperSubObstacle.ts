import type { Player } from '../../../core/records/squad';
import type { Selection } from './canPickPlayer';
import type { SportRules } from './sportRules';
import { countTeamPicks, MIN_PER_TEAM } from './teams';

/**
 * Why a cricket pick cannot become the supersub, who leaves the squad: it would miss the only one of a
 * role, or have too few of a team.
 */
export function getSuperSubObstacle(
  player: Player,
  { picks, teams }: Pick<Selection, 'picks' | 'teams'>,
  { roles }: Pick<SportRules, 'roles'>,
): 'role' | 'team' | undefined {
  const squadRole = roles.find(({ role, minimum }) => role === player.role && minimum > 0);
  if (squadRole && picks[squadRole.list].length === 1) return 'role';
  return countTeamPicks(teams, player) === MIN_PER_TEAM ? 'team' : undefined;
}
