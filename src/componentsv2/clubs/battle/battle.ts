import type { ClubBattleMember, ClubStanding } from '../../../api/clubs';
import { orderBy } from '../../../core/lists';

/** The clubs of a match's board by their ranks, and the ranks between which the user can step. */
interface BattleBoard {
  byRank: ReadonlyMap<number, ClubStanding>;
  first: number;
  last: number;
}

export function battleBoard(clubs: readonly ClubStanding[]): BattleBoard {
  const others = clubs.filter((club) => !club.is_users_club).map(({ rank = 0 }) => rank);
  const byRank = new Map(clubs.map((club) => [club.rank ?? 0, club]));
  return { byRank, first: others[0] ?? 0, last: others.at(-1) ?? 0 };
}

/** The neighbour's rank. The user's own club is passed over. */
export function step({ byRank, first, last }: BattleBoard, rank: number, by: 1 | -1): number {
  const next = byRank.get(rank + by)?.is_users_club ? rank + 2 * by : rank + by;
  return by === 1 ? Math.min(last, next) : Math.max(first, next);
}

/** Numbers may come as texts. */
export const pointsOf = ({ points }: ClubBattleMember): number | undefined =>
  points === undefined || points === '' || Number.isNaN(Number(points))
    ? undefined
    : Number(points);

/** The best first; who has no points stands last, as the server has them. */
export const ranked = (members: readonly (ClubBattleMember | null)[] = []): ClubBattleMember[] => {
  const all = members.filter((member) => member !== null);
  const scored = all.filter((member) => pointsOf(member) !== undefined);
  return [
    ...orderBy(scored, pointsOf, true),
    ...all.filter((member) => pointsOf(member) === undefined),
  ];
};

/** How much of the club's points is somebody's own, in percent. */
export function share(member: ClubBattleMember, total = 0): number {
  const whole = Math.round(total);
  return whole > 0 ? Math.min(100, (Math.round(pointsOf(member) ?? 0) / whole) * 100) : 0;
}
