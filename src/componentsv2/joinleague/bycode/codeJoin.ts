import { ownPlacesLeft, placesLeft } from '../../../core/leagues/placesLeft';
import { orZero } from '../../../core/lists';
import { sameId, type Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import { squadLimitToast } from '../../leagues/leaguescomponent/gates/squadLimitToast';
import { allowsMultipleEntries } from '../choice/squadChoice';

interface CodeJoinInput {
  league: League;
  matchId: Id;
  /** How many squads the user has for the match. */
  squads: number;
  /** How many of them are in the league, if an invitation contained that. */
  totalJoined?: number;
}

type CodeJoin = 'join' | 'pickSquad' | { refusal: string };

export function decideCodeJoin({ league, matchId, squads, totalJoined }: CodeJoinInput): CodeJoin {
  if (!sameId(league.match_id, matchId)) {
    return { refusal: `This league code not belong to this match${totalJoined ? '.' : ''}` };
  }
  if (placesLeft(league) <= 0) return { refusal: 'League already filled.' };
  const joined = totalJoined || orZero(league.total_joined_squads);
  if (!allowsMultipleEntries(league) && joined > 0) {
    return { refusal: 'Multiple Entry not allowed for this league.' };
  }
  if (ownPlacesLeft(league, joined) <= 0) {
    return { refusal: squadLimitToast.description };
  }
  return squads > joined ? 'join' : 'pickSquad';
}
