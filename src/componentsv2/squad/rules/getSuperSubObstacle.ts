import type { Player } from '../../../core/records/squad';
import type { Selection } from './canPickPlayer';
import type { SportRules } from './sportRules';
import { countTeamPicks, MIN_PER_TEAM } from './teams';

/**
 * The supersub leaves the squad, which must keep a player of each required role and enough players
 * of both teams.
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
