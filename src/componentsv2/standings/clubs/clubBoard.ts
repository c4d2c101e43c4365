import type { ClubStanding } from '../../../api/clubs';
import { orderBy } from '../../../core/lists';
import { sameId, type Id } from '../../../core/records/id';

export interface ClubBoard {
  /** The best club comes first. The first three are on the podium. */
  clubs: readonly ClubStanding[];
  /** The user's club, even if its rank is too low to be shown. */
  own?: ClubStanding;
}

const pointsOf = ({ total_points: points = 0 }: ClubStanding): number => points;

/** Clubs with equal points are in the reverse order of the response. */
export function toClubBoard(response: readonly ClubStanding[] = []): ClubBoard {
  const sorted = orderBy(response, pointsOf).reverse();
  const own = sorted.find((club) => club.is_users_club === true);
  return { clubs: sorted.length === 11 ? sorted.slice(0, 10) : sorted, own };
}

/** Returns the clubs below the podium with their positions, and the user's club separately. */
export function getListedClubs({ clubs, own }: ClubBoard) {
  const listed = clubs.map((club, index) => ({ club, position: index + 1 })).slice(3);
  const isOwn = ({ club }: (typeof listed)[number]) => club === own;
  return {
    own: listed.find((row) => isOwn(row) && pointsOf(row.club) > 0),
    others: listed.filter((row) => !isOwn(row)),
  };
}

/** Params of `ClubComparisons`. */
export interface ClubDuel {
  /** The rank of the other club, not its id. */
  rivalClubId: number;
  clubList: ClubStanding[];
  myclub: ClubStanding;
}

/** Returns undefined if the clubs cannot be compared. */
export function getClubDuel(
  clubId: Id | undefined,
  { clubs, own }: ClubBoard,
): ClubDuel | undefined {
  if (!own || pointsOf(own) <= 0 || sameId(own.club_id, clubId)) return undefined;
  // Here, clubs with equal points are in the order of the response.
  const clubList = orderBy([...clubs].reverse(), pointsOf, true).map((club, index) => ({
    ...club,
    rank: index + 1,
  }));
  const rival = clubList.find(({ club_id }) => sameId(club_id, clubId));
  return rival && { rivalClubId: rival.rank, clubList, myclub: own };
}
