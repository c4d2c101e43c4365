import { KABADDI } from '../../../core/matches/sports';
import { sameId } from '../../../core/records/id';
import type { Match, UpcomingMatches } from '../../../core/records/match';

const statuses: readonly unknown[] = ['completed', 'ongoing', 'cancelled', 'upcoming'];

/** In kabaddi, upcoming matches are first. */
export function getMatchesOfSport(matches: readonly Match[], sportId: number): Match[] {
  const sportMatches = matches.filter(
    ({ sport_id, match_status }) => sameId(sport_id, sportId) && statuses.includes(match_status),
  );
  if (sportId !== KABADDI) return sportMatches;
  const isUpcoming = ({ match_status }: Match) => match_status === 'upcoming';
  return [
    ...sportMatches.filter(isUpcoming),
    ...sportMatches.filter((match) => !isUpcoming(match)),
  ];
}

/**
 * Returns the upcoming matches of a sport. With `isPopular`, only popular cricket matches, if there
 * are any.
 */
export function getUpcomingMatchesOfSport(
  { cricket = [], football = [], kabaddi = [] }: NonNullable<UpcomingMatches['matches']>,
  sport: string,
  isPopular?: boolean,
): readonly Match[] {
  if (sport === 'football') return football;
  if (sport === 'kabaddi') return kabaddi;
  if (sport !== 'cricket') return [];
  const popular = cricket.filter(({ is_ipl }) => is_ipl);
  return isPopular && popular.length > 0 ? popular : cricket;
}
