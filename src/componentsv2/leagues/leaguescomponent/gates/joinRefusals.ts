import { hasBegun } from '../../../../core/matchPhase';
import { ownPlacesLeft, placesLeft } from '../../../../core/placesLeft';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import { squadCapToast } from './squadCapToast';

const refusal = (title: string, description: string) => ({ title, description, isSuccess: false });

export const matchRefusals = {
  started: refusal('Match started', 'Try some other match'),
  over: refusal('Match is over', 'Try some other match'),
  cancelled: refusal('Match cancelled', "Points won't be calculated for the cancelled match."),
};

/** Why nobody can join a match any more. */
export function getMatchRefusal(status?: MatchStatus): typeof squadCapToast | undefined {
  if (status === 'cancelled') return matchRefusals.cancelled;
  if (status === 'completed') return matchRefusals.over;
  return hasBegun(status) ? matchRefusals.started : undefined;
}

/**
 * Why so many squads cannot enter, to be said before anything is paid for them. A full duel keeps nobody out:
 * a similar one is offered in its place.
 */
export function getJoinRefusal(league: League, squads: number): typeof squadCapToast | undefined {
  const own = ownPlacesLeft(league);
  if (own <= 0) return squadCapToast;
  const places = league.league_type === 'head_to_head' ? Infinity : placesLeft(league);
  if (places <= 0) return refusal('League already filled', 'Try another league.');
  const most = Math.min(own, places);
  if (squads <= most) return undefined;
  return refusal('Too many squads', `You can join with only ${most} more.`);
}
