import type { Player } from '../../../core/records/squad';

/** One of the two sides of the match, as its players name it. */
export type RealTeam = Pick<Player, 'team_short_name' | 'team_logo'>;

/** Picks by real team, under the team's `getTeamKey`. */
export type TeamCountMap = Readonly<Record<string, number>>;

/** Two teams of the same short name are told apart by their logos. */
export const getTeamKey = ({ team_short_name, team_logo }: RealTeam): string =>
  `${team_short_name},${team_logo}`;

export const countTeamPicks = (teams: TeamCountMap, team: RealTeam | undefined): number =>
  (team && teams[getTeamKey(team)]) ?? 0;

export function countPicksByTeam(players: readonly RealTeam[]): TeamCountMap {
  const teams: Record<string, number> = {};
  for (const player of players) teams[getTeamKey(player)] = countTeamPicks(teams, player) + 1;
  return teams;
}

/** The first listed player's team, and the other one. */
export function getTeams(players: readonly Player[]): [teamA?: RealTeam, teamB?: RealTeam] {
  const [teamA] = players;
  return [teamA, players.find(({ team_short_name }) => team_short_name !== teamA?.team_short_name)];
}

/** An impact squad needs so many of each of the two teams. */
export const MIN_PER_TEAM = 4;

/** The team of which no pick can be spared as supersub. */
export const findTeamAtMinimum = (
  teams: TeamCountMap,
  sides: readonly (RealTeam | undefined)[],
): string | undefined =>
  sides.find((team) => countTeamPicks(teams, team) === MIN_PER_TEAM)?.team_short_name;
