import type { Id } from '../../core/records/id';
import type { MatchStatus, TossDetails } from '../../core/records/match';

/** What is shown of a match, each with its place in the bottom bar. */
export type LeaguesTab = 'leagues' | 'lobby' | 'academy' | 'joined' | 'mysquads' | 'fullscore';

/** What `Leagues` reads of its params. Links and push messages send ids and numbers as texts. */
export interface LeaguesParams {
  matchId: Id;
  sport_id: Id;
  matchStatus: MatchStatus;

  /** What is known of the match until it has been loaded. */
  t1Name: string;
  t2Name: string;
  t1image: string;
  t2image: string;
  matchDate: string;
  matchType: string;
  in_review: boolean;
  is_ipl: boolean;
  toss_details: TossDetails | null;

  /** The tab to open, a `LeaguesTab`. */
  activeTab: string;
  /** Opens the user's leagues. */
  invitedByMe: boolean;

  /** "chat": opened from an invitation to the league below, which is joined at once. */
  fromComponent: string;
  league_id: Id;
  /** Opened from a notice about an offer: `league_id` is to be joined. */
  toast: boolean;
  fromInvite: boolean;
  /** Tells one tap on an invitation from the next, which may be to the same league. */
  invitedAt: number;
  /** The code of a private league, and the user's squads in it. */
  leagueCode: string;
  totalJoinedSquads: number;

  /** Back from a league's details: the user's leagues are fresh. */
  fromLeagueDetails: boolean;
  /** Back from a league that he has joined, at this time. */
  joinedAt: number;

  /** "History" where a completed match was opened. */
  fromScreen: string;
  /** Told by some callers; the screen goes by `sport_id`, and keeps its tab. */
  sporttype: string;
  tabPhase: string;

  // The first visit's tours.
  coachMarkPhase: number | false;
  fromChat: boolean | string;
  joinedTooltipCoachmark: boolean;
  joinedCoachmark: boolean;
}
