import type { Id } from '../../../core/records/id';
import type { ProfileStats } from '../../../core/records/profileStats';
import type { RivalLeaderboard, RivalLeaderboardRow } from '../../../core/records/social';

type Widget = number | undefined;

/**
 * The widgets of the two places: those that were drawn, or where one has nothing to show, the next that
 * has and was not drawn.
 */
export function pickStatsWidgets(
  drawn: readonly number[],
  available: readonly number[],
): [Widget, Widget] {
  const unused = available.filter((widget) => !drawn.includes(widget));
  const [first, second] = drawn.map((widget) =>
    available.includes(widget) ? widget : unused.shift(),
  );
  return [first, second];
}

/** The lists of the week's standings that have anybody in them. */
export const getNonEmptyLists = ({
  points = [],
  winnings = [],
  xp = [],
}: RivalLeaderboard): RivalLeaderboardRow[][] =>
  [points, winnings, xp].filter(({ length }) => length > 0);

/** Which widgets have something to show: 1 the tasks, 2 the rivals' week, 3 the user's own numbers. */
export function availableWidgets(
  { tasks = [], stats, match_played = 0 }: ProfileStats,
  rivals: readonly unknown[],
  userId?: Id,
): number[] {
  const hasStats = !!stats?.[String(userId)] && match_played > 20;
  return [tasks.length > 0 && 1, rivals.length > 0 && 2, hasStats && 3].filter(
    (one) => one !== false,
  );
}
