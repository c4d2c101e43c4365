import type { ClubBattleMember, ClubStanding } from '../../../api/clubs';
import { orderBy } from '../../../core/lists';

/** The clubs of a match's board by their ranks, and the ranks between which the user can step. */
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

/** The neighbour's rank. The user's own club is passed over. */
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

/** Numbers may come as texts. */
export const parsePoints = ({ points }: ClubBattleMember): number | undefined =>
  points === undefined || points === '' || Number.isNaN(Number(points))
    ? undefined
    : Number(points);

/** The best first; who has no points stands last, as the server has them. */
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

/** How much of the club's points is somebody's own, in percent. */
export function getPointsShare(member: ClubBattleMember, total = 0): number {
  const totalPoints = Math.round(total);
  return totalPoints > 0
    ? Math.min(100, (Math.round(parsePoints(member) ?? 0) / totalPoints) * 100)
    : 0;
}
