import type { Player } from '../../../core/records/squad';

/** A team in the match, not a user's squad. */
export type RealTeam = Pick<Player, 'team_short_name' | 'team_logo'>;

/** Number of picks by `getTeamKey`. */
export type TeamCountMap = Readonly<Record<string, number>>;

/** Two teams can have the same short name, but not the same logo. */
export const getTeamKey = ({ team_short_name, team_logo }: RealTeam): string =>
  `${team_short_name},${team_logo}`;

export const countTeamPicks = (teams: TeamCountMap, team: RealTeam | undefined): number =>
  (team && teams[getTeamKey(team)]) ?? 0;

export function countPicksByTeam(players: readonly RealTeam[]): TeamCountMap {
  const teams: Record<string, number> = {};
  for (const player of players) teams[getTeamKey(player)] = countTeamPicks(teams, player) + 1;
  return teams;
}

/** `teamA` is the team of the first player. */
export function getTeams(players: readonly Player[]): [teamA?: RealTeam, teamB?: RealTeam] {
  const [teamA] = players;
  // Compares names first, since the logo of a single player may be missing.
  const teamB =
    players.find(({ team_short_name }) => team_short_name !== teamA?.team_short_name) ??
    players.find(({ team_logo }) => team_logo !== teamA?.team_logo);
  return [teamA, teamB];
}

/** Minimum number of players from each team in an impact squad. */
export const MIN_PER_TEAM = 4;

/** Returns the team whose players can't become the supersub. */
export const findTeamAtMinimum = (
  teams: TeamCountMap,
  sides: readonly (RealTeam | undefined)[],
): string | undefined =>
  sides.find((team) => countTeamPicks(teams, team) === MIN_PER_TEAM)?.team_short_name;
