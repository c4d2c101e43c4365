import { orZero } from '../../../core/lists';
import type { MatchData } from '../../../core/records/match';
import type { FootballTeamStats, KabaddiTeamScores } from '../../../core/records/score';

/** One figure of both teams. */
export interface StatComparison {
  type: string;
  team1data: number;
  team2data: number;
}

const footballFigures: Record<string, (stats: FootballTeamStats) => number | undefined> = {
  Shots: ({ shots }) => shots?.total,
  'Shots on Target': ({ shots }) => shots?.ongoal,
  Possession: ({ possessiontime }) => possessiontime,
  Fouls: ({ fouls }) => fouls,
  'Yellow Card': ({ yellowcards }) => yellowcards,
  'Red Cards': ({ redcards }) => redcards,
  'Off Sides': ({ offsides }) => offsides,
  Corners: ({ corners }) => corners,
};

export function footballStats({ team1Id, team2Id, matchDetails }: MatchData): StatComparison[] {
  const [team1 = {}] = matchDetails?.stats?.[team1Id ?? ''] ?? [];
  const [team2 = {}] = matchDetails?.stats?.[team2Id ?? ''] ?? [];
  return Object.entries(footballFigures).map(([type, figureOf]) => ({
    type,
    team1data: orZero(figureOf(team1)),
    team2data: orZero(figureOf(team2)),
  }));
}

const kabaddiFigures: readonly (readonly [keyof KabaddiTeamScores, string])[] = [
  ['totalpoint', 'Total Point'],
  ['raidtotal', 'Raid Total'],
  ['tackletotalpoint', 'Tackle Point'],
  ['allouts', 'All Outs Points'],
  ['superraid', 'Super Raid'],
  ['extrapoint', 'Extra point'],
  ['supertackles', 'Super Tackles'],
];

/** The feed may name the teams the other way round. Without a match of names nobody knows whose figures they are. */
function scoresOfTeams({ t1_name: name, matchDetails: details = {} }: MatchData) {
  const { team1_name, team2_name, team1_scores = {}, team2_scores = {} } = details;
  if (name && team1_name === name) return [team1_scores, team2_scores] as const;
  return name && team2_name === name ? ([team2_scores, team1_scores] as const) : undefined;
}

export function kabaddiStats(match: MatchData): StatComparison[] {
  const scores = scoresOfTeams(match);
  if (!scores) return [];
  const [team1, team2] = scores;
  return kabaddiFigures
    .map(([key, type]) => ({
      type,
      team1data: orZero(team1[key]),
      team2data: orZero(team2[key]),
    }))
    .filter(({ team1data, team2data }) => team1data !== 0 || team2data !== 0);
}
