import type { ClubBattleMember, ClubStanding } from '../../../api/clubs';
import { orderBy } from '../../../core/lists';

/** `first` and `last` are the ranks between which the arrows move. */
interface BattleBoard {
  byRank: ReadonlyMap<number, ClubStanding>;
  first: number;
  last: number;
}

export function createBattleBoard(clubs: readonly ClubStanding[]): BattleBoard {
  const others = clubs.filter((club) => !club.is_users_club).map(({ rank = 0 }) => rank);
  const byRank = new Map(clubs.map((club) => [club.rank ?? 0, club]));
  return { byRank, first: others[0] ?? 0, last: others.at(-1) ?? 0 };
}

/** Returns the rank of the next club, and skips the user's own. */
export function getNeighborRank(
  { byRank, first, last }: BattleBoard,
  rank: number,
  direction: 1 | -1,
): number {
  const next = byRank.get(rank + direction)?.is_users_club
    ? rank + 2 * direction
    : rank + direction;
  return direction === 1 ? Math.min(last, next) : Math.max(first, next);
}

/** The server may send numbers as strings. */
export const parsePoints = ({ points }: ClubBattleMember): number | undefined =>
  points === undefined || points === '' || Number.isNaN(Number(points))
    ? undefined
    : Number(points);

/** Members without points are last, in the server's order. */
export const sortByPoints = (
  members: readonly (ClubBattleMember | null)[] = [],
): ClubBattleMember[] => {
  const all = members.filter((member) => member !== null);
  const withPoints = all.filter((member) => parsePoints(member) !== undefined);
  return [
    ...orderBy(withPoints, parsePoints, true),
    ...all.filter((member) => parsePoints(member) === undefined),
  ];
};

/** Returns the member's percentage of the club's points. */
export function getPointsShare(member: ClubBattleMember, total = 0): number {
  const totalPoints = Math.round(total);
  return totalPoints > 0
    ? Math.min(100, (Math.round(parsePoints(member) ?? 0) / totalPoints) * 100)
    : 0;
}
