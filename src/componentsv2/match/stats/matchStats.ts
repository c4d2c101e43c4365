/*
 * Turns the data of one match into rows that compare two teams, one row per statistic. The
 * football path looks up each team's stats by ID and keeps rows of zeros. The kabaddi path first
 * works out which score object belongs to which team, then drops the rows where both sides are
 * zero. In both, a table of fields sets the labels and their order, and `orZero` handles missing
 * values.
 */
import { orZero } from '../../../core/lists';
import { type Id, sameId } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { FootballTeamStats, KabaddiTeamScores } from '../../../core/records/score';

export interface StatComparison {
  type: string;
  team1data: number;
  team2data: number;
}

const footballFields: Record<string, (stats: FootballTeamStats) => number | undefined> = {
  Shots: ({ shots }) => shots?.total,
  'Shots on Target': ({ shots }) => shots?.ongoal,
  Possession: ({ possessiontime }) => possessiontime,
  Fouls: ({ fouls }) => fouls,
  'Yellow Card': ({ yellowcards }) => yellowcards,
  'Red Cards': ({ redcards }) => redcards,
  'Off Sides': ({ offsides }) => offsides,
  Corners: ({ corners }) => corners,
};

export function getFootballStats({ team1Id, team2Id, matchDetails }: MatchData): StatComparison[] {
  // Just the first element stored under the team's ID is read. If any step of the lookup is
  // missing, `{}` takes its place, so the rows still appear.
  const [team1 = {}] = matchDetails?.stats?.[team1Id ?? ''] ?? [];
  const [team2 = {}] = matchDetails?.stats?.[team2Id ?? ''] ?? [];
  return Object.entries(footballFields).map(([type, getValue]) => ({
    type,
    team1data: orZero(getValue(team1)),
    team2data: orZero(getValue(team2)),
  }));
}

const kabaddiFields: readonly (readonly [keyof KabaddiTeamScores, string])[] = [
  ['totalpoint', 'Total Point'],
  ['raidtotal', 'Raid Total'],
  ['tackletotalpoint', 'Tackle Point'],
  ['allouts', 'All Outs Points'],
  ['superraid', 'Super Raid'],
  ['extrapoint', 'Extra point'],
  ['supertackles', 'Super Tackles'],
];

/** The feed may list the teams in reverse order. Returns undefined if the names don't match. */
function getTeamScores({ t1_name, team1Id, matchDetails: details = {} }: MatchData) {
  const { team1_scores = {}, team2_scores = {} } = details;
  // The `!!name` check keeps two missing names from counting as a match.
  const isFirst = (name?: string, id?: Id) => (!!name && name === t1_name) || sameId(id, team1Id);
  if (isFirst(details.team1_name, details.team1_id)) return [team1_scores, team2_scores] as const;
  if (isFirst(details.team2_name, details.team2_id)) return [team2_scores, team1_scores] as const;
}

export function getKabaddiStats(match: MatchData): StatComparison[] {
  const scores = getTeamScores(match);
  // Without a match, the scores could land on the wrong side, so no rows are shown.
  if (!scores) return [];
  const [team1, team2] = scores;
  return kabaddiFields
    .map(([key, type]) => ({
      type,
      team1data: orZero(team1[key]),
      team2data: orZero(team2[key]),
    }))
    .filter(({ team1data, team2data }) => team1data !== 0 || team2data !== 0);
}
