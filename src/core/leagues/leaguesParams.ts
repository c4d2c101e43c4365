import { CRICKET } from '../matches/sports';
import type { Id } from '../records/id';
import type { Match } from '../records/match';

/** The league screens treat kabaddi like football. */
export const sportType = (sportId: Id | undefined): 'cricket' | 'football' =>
  Number(sportId) === CRICKET ? 'cricket' : 'football';

/**
 * The params of `Leagues` for a match from a list. Callers add the tab, and the screen they come
 * from:
 *     navigation.navigate('Leagues', { ...leaguesParams(match), activeTab: 'joined' });
 */
export const leaguesParams = (match: Match) => ({
  sporttype: sportType(match.sport_id),
  matchId: match.id,
  t1Name: match.t1_short_name,
  t2Name: match.t2_short_name,
  t1image: match.t1_image,
  t2image: match.t2_image,
  matchDate: match.match_date,
  sport_id: match.sport_id,
  matchStatus: match.match_status,
  matchType: match.match_type,
  in_review: match.in_review,
});
