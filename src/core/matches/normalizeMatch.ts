import type { Match, MatchData } from '../records/match';

/** Adds the field names that the match screens use. */
export const normalizeMatch = (match?: Match | null): MatchData => ({
  ...match,
  matchId: match?.id,
  t1name: match?.t1_short_name,
  t2name: match?.t2_short_name,
  t1image: match?.t1_image,
  t2image: match?.t2_image,
  matchDate: match?.date,
  matchStatus: match?.match_status,
  sportId: match?.sport_id,
  matchType: match?.match_type,
  team1Id: match?.team_a_id,
  team2Id: match?.team_b_id,
  matchDetails: match?.match_details,
});
