import { bases } from '../core/config';
import type { Id } from '../core/records/id';
import { get, withQuery } from './http/request';

/** Somebody's part in the points of his club. */
export interface ClubBattleMember {
  user_id?: Id;
  username?: string;
  profile_photo_small?: string;
  /** A text for who did not play. */
  points?: number | string;
}

interface ClubRank {
  total_points?: number;
  rank?: number;
}

/** The user's club and another one in a match. */
export interface ClubBattle {
  clubRank?: ClubRank;
  rivalClubRank?: ClubRank;
  clubUsers?: (ClubBattleMember | null)[];
  rivalClubUsers?: (ClubBattleMember | null)[];
}

/** Nothing when it does not come. The production server alone knows it, also in other builds. */
export async function getClubBattle(
  clubId: Id,
  rivalClubId: Id,
  matchId: Id,
): Promise<ClubBattle | undefined> {
  const query = { club_id: clubId, rival_club_id: rivalClubId, match_id: matchId };
  const answer = await get<ClubBattle>(
    withQuery(`${bases.productionUser.url}/clubs/compare_clubs`, query),
  );
  return answer.ok ? answer.data : undefined;
}
