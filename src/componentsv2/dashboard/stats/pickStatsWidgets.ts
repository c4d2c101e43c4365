import type { Id } from '../../../core/records/id';
import type { ProfileStats } from '../../../core/records/profileStats';
import type { RivalLeaderboard, RivalLeaderboardRow } from '../../../core/records/social';

type Widget = number | undefined;

/**
 * Returns the two widgets to show. A random number without an available widget is replaced by the
 * next available one.
 */
export function pickStatsWidgets(
  randomNumbers: readonly number[],
  available: readonly number[],
): [Widget, Widget] {
  const unused = available.filter((widget) => !randomNumbers.includes(widget));
  const [first, second] = randomNumbers.map((widget) =>
    available.includes(widget) ? widget : unused.shift(),
  );
  return [first, second];
}

export const getNonEmptyLists = ({
  points = [],
  winnings = [],
  xp = [],
}: RivalLeaderboard): RivalLeaderboardRow[][] =>
  [points, winnings, xp].filter(({ length }) => length > 0);

/**
 * Returns the widgets that have data: 1 for tasks, 2 for the rivals' week, 3 for the user's stats.
 */
export function getAvailableWidgets(
  { tasks = [], stats, match_played = 0 }: ProfileStats,
  rivals: readonly unknown[],
  userId?: Id,
): number[] {
  const hasStats = !!stats?.[String(userId)] && match_played > 20;
  return [tasks.length > 0 && 1, rivals.length > 0 && 2, hasStats && 3].filter(
    (one) => one !== false,
  );
}
