import type { RivalLeaderboardRow } from '../../../core/records/social';

const measures = [
  { field: 'points', title: 'Points', unit: 'pts' },
  { field: 'winnings', title: 'Winnings', unit: 'winnings' },
  { field: 'xp', title: 'Xp', unit: 'xp' },
] as const;

const findMeasure = (row: RivalLeaderboardRow = {}) => measures.find(({ field }) => row[field]);

/** Undefined if the first user has no score this week. */
export function getWeekTitle([first]: readonly RivalLeaderboardRow[]): string | undefined {
  const measure = findMeasure(first);
  return measure && `${measure.title}\u00a0this week`;
}

export function formatWeekScore(
  [first = {}]: readonly RivalLeaderboardRow[],
  row?: RivalLeaderboardRow,
): string {
  const measure = findMeasure(row);
  if (row && measure) return `+${row[measure.field]} ${measure.unit}`;
  const { unit } = measures.find(({ field }) => field in first) ?? measures[2];
  return `0 ${unit}`;
}
