import { ownPlacesLeft, placesLeft } from '../../../core/leagues/placesLeft';
import type { JoinedLeague } from '../../../core/records/league';

const isRestricted = ({ winning_amount_splitup: splitup }: JoinedLeague): boolean =>
  !!splitup?.new_user_league || !!splitup?.revival_league;

/** Applies before the start of the match. */
export const canInvite = (league: JoinedLeague): boolean =>
  !league.is_cancelled && !isRestricted(league) && placesLeft(league) > 0;

/** Applies before the start of the match. */
export const canRejoin = (league: JoinedLeague, joinedSquads: number): boolean =>
  !league.is_cancelled &&
  placesLeft(league) > 0 &&
  league.league_type !== 'head_to_head' &&
  ownPlacesLeft(league, joinedSquads) > 0 &&
  !!league.winning_amount_splitup?.multipleEntryAllowed;

/** True if the prizes grow with the number of squads. */
export const growsWithSquads = (league: JoinedLeague): boolean =>
  !!league.winning_amount_splitup?.winnings_adjustable ||
  (league.league_type === 'pyramid' && league.max_limit === 'unlimited');
