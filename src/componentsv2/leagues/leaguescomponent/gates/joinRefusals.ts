import { ownPlacesLeft, placesLeft } from '../../../../core/leagues/placesLeft';
import { hasBegun } from '../../../../core/matches/matchPhase';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import { squadLimitToast } from './squadLimitToast';

const createRefusal = (title: string, description: string) => ({
  title,
  description,
  isSuccess: false,
});

export const matchRefusals = {
  started: createRefusal('Match started', 'Try some other match'),
  over: createRefusal('Match is over', 'Try some other match'),
  cancelled: createRefusal(
    'Match cancelled',
    "Points won't be calculated for the cancelled match.",
  ),
};

/** Returns undefined if the match can still be joined. */
export function getMatchRefusal(status?: MatchStatus): typeof squadLimitToast | undefined {
  if (status === 'cancelled') return matchRefusals.cancelled;
  if (status === 'completed') return matchRefusals.over;
  return hasBegun(status) ? matchRefusals.started : undefined;
}

/**
 * Returns why the league can't accept this number of squads. Check it before the user pays. Full
 * head-to-head leagues are no reason, since the user is offered a similar one.
 */
export function getJoinRefusal(league: League, squads: number): typeof squadLimitToast | undefined {
  const ownPlaces = ownPlacesLeft(league);
  if (ownPlaces <= 0) return squadLimitToast;
  const freePlaces = league.league_type === 'head_to_head' ? Infinity : placesLeft(league);
  if (freePlaces <= 0) return createRefusal('League already filled', 'Try another league.');
  const maximum = Math.min(ownPlaces, freePlaces);
  if (squads <= maximum) return undefined;
  return createRefusal('Too many squads', `You can join with only ${maximum} more.`);
}
