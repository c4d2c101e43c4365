import type { ClubStanding } from '../../../api/clubs';
import { orderBy } from '../../../core/lists';
import { sameId, type Id } from '../../../core/records/id';

export interface ClubBoard {
  /** The best first; the first three stand on the podium. */
  clubs: readonly ClubStanding[];
  /** The user's, even where it is too low to be shown. */
  own?: ClubStanding;
}

const pointsOf = ({ total_points: points = 0 }: ClubStanding): number => points;

/** Of clubs with equal points, the later one in the answer stands higher. */
export function toClubBoard(response: readonly ClubStanding[] = []): ClubBoard {
  const sorted = orderBy(response, pointsOf).reverse();
  const own = sorted.find((club) => club.is_users_club === true);
  return { clubs: sorted.length === 11 ? sorted.slice(0, 10) : sorted, own };
}

/** The clubs below the podium, each with its position. The user's stands above the others. */
export function getListedClubs({ clubs, own }: ClubBoard) {
  const listed = clubs.map((club, at) => ({ club, position: at + 1 })).slice(3);
  const isOwn = ({ club }: (typeof listed)[number]) => club === own;
  return {
    own: listed.find((row) => isOwn(row) && pointsOf(row.club) > 0),
    others: listed.filter((row) => !isOwn(row)),
  };
}

/** What the comparison of clubs opens with. */
export interface ClubDuel {
  /** The rank of the club that the user's is compared with. */
  rivalClubId: number;
  clubList: ClubStanding[];
  myclub: ClubStanding;
}

/** The comparison of a club with the user's, where both can be compared. */
export function getClubDuel(
  clubId: Id | undefined,
  { clubs, own }: ClubBoard,
): ClubDuel | undefined {
  if (!own || pointsOf(own) <= 0 || sameId(own.club_id, clubId)) return undefined;
  // Here, those with equal points stand as the server sent them.
  const clubList = orderBy([...clubs].reverse(), pointsOf, true).map((club, at) => ({
    ...club,
    rank: at + 1,
  }));
  const rival = clubList.find(({ club_id }) => sameId(club_id, clubId));
  return rival && { rivalClubId: rival.rank, clubList, myclub: own };
}
