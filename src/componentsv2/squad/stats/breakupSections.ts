/*
 * Turns a player's raw match statistics into titled sections of rows, and finds the category that
 * earned the most points. Each sport has its own conversion, but all of them return the same
 * section shape, so one table can draw any of them. Rows and sections without content are filtered
 * out on the way. The best category reads the raw statistics for cricket and football, but is
 * computed from the finished sections for kabaddi.
 */
import { getPlayerStatsBreakup } from '../../../core/matches/pointsBreakdown';
import { CRICKET, FOOTBALL } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type {
  CricketBreakdown,
  PlayerBreakdown,
  PointsBreakdownRow,
  Statistic,
} from '../../../core/records/statistics';

/** Football has a single section without title. */
export interface BreakupSection {
  title?: BreakupTitle;
  rows: PointsBreakdownRow[];
}

/**
 * Apart from being shown, a title selects the picture in the table, and the best kabaddi category
 * is the title without " Points".
 */
export type BreakupTitle =
  | 'Batting Points'
  | 'Bowling Points'
  | 'Fielding Points'
  | 'Raid Points'
  | 'Defending Points'
  | 'Other Points'
  | 'General Points';

/** The order matters: if two have equal points, `getBestCategory` returns the first. */
export const DisplayStats = [
  { key: 'minutes_played', name: 'Minutes Played' },
  { key: 'goal_scored', name: 'Goal Scored' },
  { key: 'total_passes', name: 'Total Passes' },
  { key: 'shots_saved', name: 'Shots Saved' },
  { key: 'own_goal', name: 'Own Goal' },
  { key: 'penalty_saved', name: 'Penalty Saved' },
  { key: 'goal_conceded', name: 'Goal Conceded' },
  { key: 'clean_sheet', name: 'Clean Sheet' },
  { key: 'penalty_missed', name: 'Penalty Missed' },
  { key: 'red_card', name: 'Red Card' },
  { key: 'shots_on_goal', name: 'Shots on Goal' },
  { key: 'total_assists', name: 'Total Assists' },
  { key: 'total_tackles', name: 'Total Tackles' },
  { key: 'yellow_card', name: 'Yellow Card' },
] as const;

/**
 * Maps each statistic's key to its label. The order of the sections and keys is the order on
 * screen, and the section order also decides ties for the best category.
 */
export const kabaddiStats: { title: BreakupTitle; names: Record<string, string> }[] = [
  {
    title: 'Raid Points',
    names: {
      raid_bonus_points: 'Raid Bonus Points',
      raid_touch_points: 'Raid Touch Points',
      super_ten: 'Super Ten',
      raid_unsuccessful: 'Raid Unsuccessful',
      super_raid_points: 'Super Raid Points',
    },
  },
  {
    title: 'Defending Points',
    names: {
      tackle_successful: 'Tackle Successful',
      super_tackle: 'Super Tackle',
      high_five: 'High Five',
      tackle_unsuccessful: 'Tackle unsuccessful',
    },
  },
  {
    title: 'Other Points',
    names: {
      green_card_points: 'Green Card Points',
      yellow_card_points: 'Yellow Card Points',
      red_card_points: 'Red Card Points',
      self_all_out_points: 'Self All Out Points',
      opposition_all_out_points: 'Opposition All out points',
    },
  },
];

/**
 * Accepts numbers and numeric strings: '90' and -1 count, while 0, '0', undefined and text such as
 * '-' do not.
 */
const isNonZero = (value?: number | string) => !!Number(value);
export const hasRows = ({ rows }: BreakupSection): boolean => rows.length > 0;

/**
 * Expects rows that are already grouped. The general section always has its row of 3 points, so
 * the result is never empty, even for an empty breakdown.
 */
export function getCricketBreakup(breakdown: CricketBreakdown = {}): BreakupSection[] {
  const { batting = [], bowling = [], fielding = [] } = breakdown;
  const sections: BreakupSection[] = [
    { title: 'Batting Points', rows: batting },
    { title: 'Bowling Points', rows: bowling },
    { title: 'Fielding Points', rows: fielding },
    { title: 'General Points', rows: [{ name: 'Final squad', points: 3 }] },
  ];
  return sections.filter(hasRows);
}

export function getCricketSections(breakdown: PlayerBreakdown): BreakupSection[] {
  // A copy, since `getPlayerStatsBreakup` changes its argument.
  const { id, ...rest } = getPlayerStatsBreakup({ ...breakdown });
  // The grouped rows are read under the player's own id. If there are none, only the general
  // points remain.
  return getCricketBreakup(rest[Number(id)]);
}

/**
 * A statistic that is missing spreads to nothing, so its row has neither value nor points and is
 * dropped. Either one is enough to keep a row: 3 goals conceded for 0 points stay.
 */
export const getFootballSections = (breakdown: PlayerBreakdown): BreakupSection[] => [
  {
    rows: DisplayStats.map(({ key, name }) => ({ name, ...breakdown[key] })).filter(
      ({ value, points }) => isNonZero(value) || isNonZero(points),
    ),
  },
];

/** Kabaddi only: the points for starting or being a substitute. */
export function getParticipationRows(
  breakdown: Pick<PlayerBreakdown, 'played' | 'starting7' | 'substitute' | 'points'>,
): PointsBreakdownRow[] {
  const { played, starting7, substitute, points } = breakdown;
  // The flags are the texts 'true' and 'false', and 'false' would be truthy, so they are compared
  // as text.
  if (played !== 'true') return [];
  if (starting7 === 'true') {
    // Starting takes precedence over being a substitute. Value and points come from the statistics
    // here, whereas a substitute gets a fixed 3 points.
    return [{ name: 'In the starting VII', ...points?.participation_points }];
  }
  return substitute === 'true' ? [{ name: 'Substitutes', value: 1, points: 3 }] : [];
}

export function getKabaddiSections(breakdown: PlayerBreakdown): BreakupSection[] {
  const { points: statistics = {} } = breakdown;
  const sections: BreakupSection[] = [
    ...kabaddiStats.map(({ title, names }) => ({
      title,
      rows: Object.entries(names).map(([key, name]) => ({ name, ...statistics[key] })),
    })),
    { title: 'General Points', rows: getParticipationRows(breakdown) },
  ];
  // Unlike football, only the value decides whether a row stays. A starter without participation
  // points has no value, so that row goes too, and a section left without rows is removed.
  return sections
    .map(({ title, rows }) => ({ title, rows: rows.filter(({ value }) => isNonZero(value)) }))
    .filter(hasRows);
}

const getPoints = (statistic?: Statistic) => statistic?.points ?? 0;

/**
 * An item replaces the current best only if it has strictly more points, so the first of several
 * equals wins. An empty list gives an empty string.
 */
const findBest = <Item extends { name?: string; points: number }>(items: readonly Item[]) =>
  items.reduce<Item | undefined>(
    (top, item) => (top && top.points >= item.points ? top : item),
    undefined,
  )?.name ?? '';

/** Returns the category with the most points, or the first one of several. */
export function getBestCategory(sportId: Id, breakdown?: PlayerBreakdown): string {
  if (!breakdown) return '';
  if (Number(sportId) === CRICKET) {
    // Batting needs more points than both others, and wickets more than catches. So 11, 10 and 8
    // give "Batting", 10, 10 and 0 give "Wickets", and three zeros give an empty string.
    const runs = getPoints(breakdown.runs);
    const wickets = getPoints(breakdown.wicket);
    const catches = getPoints(breakdown.fielding_catch);
    if (runs > wickets && runs > catches) return 'Batting';
    if (wickets > catches) return 'Wickets';
    return catches === 0 ? '' : 'Catches';
  }
  // Each statistic takes part, with 0 points if it is missing. When nothing has earned points, the
  // first entry with 0 wins, which is "Minutes Played" for an empty breakdown.
  if (Number(sportId) === FOOTBALL) {
    return findBest(
      DisplayStats.map(({ key, name }) => ({ name, points: getPoints(breakdown[key]) })),
    );
  }
  // Compares the sums of whole sections: 3 points for raiding and 5 for defending give
  // "Defending". Without any section, the result is an empty string.
  return findBest(
    getKabaddiSections(breakdown).map(({ title, rows }) => ({
      name: title?.replace(' Points', ''),
      points: rows.reduce((sum, row) => sum + getPoints(row), 0),
    })),
  );
}
