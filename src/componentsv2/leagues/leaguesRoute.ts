import type { Id } from '../../core/records/id';
import type { MatchStatus, TossDetails } from '../../core/records/match';

/** The tabs in the bottom bar of a match. */
export type LeaguesTab = 'leagues' | 'lobby' | 'academy' | 'joined' | 'mysquads' | 'fullscore';

/** The params of `Leagues`. In links and push messages, ids and numbers are strings. */
export interface LeaguesParams {
  matchId: Id;
  sport_id: Id;
  matchStatus: MatchStatus;

  /** These fields are shown until the match is loaded. */
  t1Name: string;
  t2Name: string;
  t1image: string;
  t2image: string;
  matchDate: string;
  matchType: string;
  in_review: boolean;
  is_ipl: boolean;
  toss_details: TossDetails | null;

  /** A `LeaguesTab`. Links may contain other values. */
  activeTab: string;
  /** Opens the joined leagues. */
  invitedByMe: boolean;

  /** "chat" if opened from an invitation, which then opens the league in `league_id`. */
  fromComponent: string;
  league_id: Id;
  /** Opened from a toast about an offer, which then opens the league in `league_id`. */
  toast: boolean;
  fromInvite: boolean;
  /** Differs for each tap on an invitation, so that a second tap on the same one works, too. */
  invitedAt: number;
  /** The code of a private league. */
  leagueCode: string;
  totalJoinedSquads: number;

  /** True when returning from a league's details, where the joined leagues were just loaded. */
  fromLeagueDetails: boolean;
  /** Set when returning from a league that the user has joined. In ms since 1970. */
  joinedAt: number;

  /** "History" if opened from My Matches. */
  fromScreen: string;
  /** Sent by some callers, but not used: the screen reads `sport_id` and `activeTab`. */
  sporttype: string;
  tabPhase: string;

  // For the tours of new users.
  coachMarkPhase: number | false;
  fromChat: boolean | string;
  joinedTooltipCoachmark: boolean;
  joinedCoachmark: boolean;
}
