import { ownPlacesLeft, placesLeft } from '../../../../core/leagues/placesLeft';
import { paidPlayBlocker, type PaidPlayUser } from '../../../../core/money/paidPlay';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';

type InviteOutcome =
  | 'started'
  | 'over'
  | 'cancelled'
  | 'full'
  | 'squadLimit'
  /** The user must verify this before joining paid leagues. */
  | 'aadhaar'
  | 'profile'
  | 'join'
  | 'pickSquad';

interface Invitation {
  league: League;
  matchStatus?: MatchStatus;
  /** Number of squads that the user has for the match. */
  squads: number;
}

/**
 * Returns the next step for an invitation to a league. Undefined if the user is in the league and
 * can't add a squad.
 */
export function decideInvite(
  invitation: Invitation,
  user: PaidPlayUser,
  fromStore?: boolean,
): InviteOutcome | undefined {
  const { league, matchStatus, squads } = invitation;
  const joined = league.total_joined_squads ?? 0;
  if (matchStatus === 'ongoing' || matchStatus === 'completed') {
    if (joined > 0) return undefined;
    return matchStatus === 'ongoing' ? 'started' : 'over';
  }
  if (matchStatus === 'cancelled') return 'cancelled';
  if (joined > 0 && !league.winning_amount_splitup?.multipleEntryAllowed) return undefined;
  if (placesLeft(league) <= 0) return 'full';
  if (ownPlacesLeft(league) <= 0) return 'squadLimit';
  return paidPlayBlocker(league, user, fromStore) ?? (squads > joined ? 'join' : 'pickSquad');
}
