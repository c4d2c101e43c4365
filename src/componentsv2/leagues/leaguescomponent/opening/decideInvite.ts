import { ownPlacesLeft, placesLeft } from '../../../../core/placesLeft';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';

type InviteOutcome = 'started' | 'cancelled' | 'full' | 'join' | 'cap' | 'pickSquad';

interface Invitation {
  league: League;
  matchStatus?: MatchStatus;
  /** How many the user has for the match. */
  squads: number;
}

/** What becomes of an invitation to a league; nothing where the user cannot do any more about it. */
export function decideInvite(invitation: Invitation): InviteOutcome | undefined {
  const { league, matchStatus, squads } = invitation;
  const joined = league.total_joined_squads ?? 0;
  if (matchStatus === 'ongoing' || matchStatus === 'completed') {
    return joined > 0 ? undefined : 'started';
  }
  if (matchStatus === 'cancelled') return 'cancelled';
  if (joined > 0 && !league.winning_amount_splitup?.multipleEntryAllowed) return undefined;
  if (placesLeft(league) <= 0) return 'full';
  if (ownPlacesLeft(league) <= 0) return 'cap';
  if (squads > joined) return 'join';
  return 'pickSquad';
}
