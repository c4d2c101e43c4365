import { ownPlacesLeft, placesLeft } from '../../../core/placesLeft';
import type { JoinedLeague } from '../../../core/records/league';

const isRestricted = ({ winning_amount_splitup: splitup }: JoinedLeague): boolean =>
  !!splitup?.new_user_league || !!splitup?.revival_league;

/** Before the start: others can be asked to join. */
export const canInvite = (league: JoinedLeague): boolean =>
  !isRestricted(league) && placesLeft(league) > 0;

/** Before the start: another of the user's squads can be entered. */
export const canRejoin = (league: JoinedLeague, joinedSquads: number): boolean =>
  placesLeft(league) > 0 &&
  league.league_type !== 'head_to_head' &&
  ownPlacesLeft(league, joinedSquads) > 0 &&
  !!league.winning_amount_splitup?.multipleEntryAllowed;

/** More squads bring more to win. */
export const growsWithSquads = (league: JoinedLeague): boolean =>
  !!league.winning_amount_splitup?.winnings_adjustable ||
  (league.league_type === 'pyramid' && league.max_limit === 'unlimited');
