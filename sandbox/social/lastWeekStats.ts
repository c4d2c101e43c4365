/*
 * Sums up a user's points, winnings and XP of the past seven days, counted back from now rather
 * than from midnight.
 */
import { bestPoints } from '../matches/leaderboards';
import { day } from '../time';
import type { User } from '../users/users';
import type { World } from '../world';

export function lastWeekStats(
  world: World,
  user: User,
): { points: number; winnings: number; xp: number } {
  const since = world.now() - 7 * day;
  const matches = world.matches.matches.filter(
    (match) => !match.isUpcoming && match.startsAt > since && match.joined.has(user),
  );
  const points = matches.reduce((sum, match) => sum + bestPoints(match, user), 0);
  const winnings = world.ledger
    .postings(user.id)
    .filter(({ createdAt, transaction_type }) => createdAt > since && transaction_type === 'Won')
    .reduce((sum, { changes }) => sum + (changes.winnings ?? 0), 0);
  // Points are rounded to one decimal, so 43.26 becomes 43.3, and winnings of 12550 become 125.5.
  // Without a stored XP value from last week, all XP counts as new.
  return {
    points: Math.round(points * 10) / 10,
    winnings: winnings / 100,
    xp: user.xp - (world.social.xpLastWeek.get(user) ?? 0),
  };
}
