/*
 * Lists the actions about matches, leagues, squads, leaderboards, promo codes and the sheets that
 * show them, as one union told apart by `type`. Actions that carry an answer of the server mostly
 * use `FetchAction`, which adds a second case with `unableToFetch` and no data. Code that handles
 * them must rule out that case before it reads the payload. The others, such as those for sheets
 * and tooltips, just set a value.
 */
import type * as t from '../actionTypes';
import type { Id } from '../records/id';
import type { LeaderboardPeriod, LeaderboardType, PeriodStandings } from '../records/leaderboard';
import type {
  JoinedLeaguesResponse,
  League,
  LeagueEntry,
  LeaguesResponse,
  PrivateLeagueBreakup,
} from '../records/league';
import type { Match, TeamVoteCount } from '../records/match';
import type { PromoCodeEntry } from '../records/offers';
import type { MatchDetails } from '../records/score';
import type { ComparedSquad, Player, Squad } from '../records/squad';
import type {
  CricketPointStatistics,
  FootballPointStatistics,
  KabaddiPointStatistics,
  PlayerStatsHistory,
} from '../records/statistics';
import type { UserData } from '../records/user';
import type { FetchAction } from './fetchAction';
import type {
  ByLeaderboardType,
  LeagueInfoSheet,
  SelectedMessage,
  SquadInfoSheet,
} from './leaguesState';

/** A page of a league's standings. `userData` is the user at that time. */
export type StandingsPage = {
  /**
   * Together with `leagueId` this finds the joined league whose standings are extended. Ids may be
   * numbers or strings, so 1 and '1' have to be treated as the same league.
   */
  matchId: Id;
  leagueId: Id;
  /**
   * Pages may overlap, because ranks can move between two requests. An entry may therefore already
   * be in the stored list.
   */
  leagueData: LeagueEntry[];
  /** The index of the first entry. */
  offset?: number;
  /**
   * Stored with the page, even when the league is not among the joined ones.
   */
  userData?: UserData | null;
  oldList?: LeagueEntry[] | false;
};

/**
 * Adding a member here also removes its type from the unhandled actions, so its fields are checked
 * wherever it is dispatched.
 */
export type LeaguesAction =
  | FetchAction<typeof t.MATCH_DATA_BY_MATCH_ID, { matchId: Id; matchData: Match }>
  | FetchAction<
      typeof t.LEAGUES_BY_MATCH_ID,
      {
        /**
         * Needed even for an empty answer, since the leagues are stored by match.
         */
        matchId: Id;
        leaguesData: LeaguesResponse;
        /** The category that was loaded. Undefined if all were loaded. */
        leagueType?: string;
      }
    >
  | FetchAction<
      typeof t.INDIVIDUAL_LEAGUES_BY_ID,
      { matchId?: Id; leagueId?: Id; leagueType?: string; leagueData?: League }
    >
  | FetchAction<
      typeof t.JOINED_LEAGUES_BY_MATCH_ID,
      { matchId: Id; leaguesData: JoinedLeaguesResponse }
    >
  | { type: typeof t.AWAIT_JOINED_LEAGUE; matchId: Id; isAwaited: boolean }
  | FetchAction<typeof t.GET_LIVE_SCORE, { matchId: Id; score: MatchDetails }>
  | FetchAction<typeof t.PLAYERS_BY_MATCH_ID, { matchId: Id; playerData: Player[] }>
  | FetchAction<typeof t.GET_MY_SQUADS_BY_MATCH_ID, { matchId: Id; squadsData?: Squad[] }>
  | FetchAction<typeof t.SQUADS_BY_LEAGUE_ID, StandingsPage>
  | FetchAction<typeof t.ADD_TO_SQUADS_BY_LEAGUE_ID, StandingsPage>
  | FetchAction<
      typeof t.MEGA_LEAGUE_LEADER_BOARD,
      { matchId: Id; leagueId?: Id; leagueData: LeagueEntry[] }
    >
  | FetchAction<
      typeof t.NEW_LEADERBOARD_LIST,
      {
        /**
         * The periods of each leaderboard type. The first period of a type becomes the selected
         * one until the standings of another are loaded.
         */
        leaderboardList?: ByLeaderboardType<LeaderboardPeriod[]>;
        leaderboardTypes?: LeaderboardType[];
      }
    >
  | FetchAction<
      typeof t.LEADERBOARD_DATA_BY_ID,
      { l_type: string; l_id: Id; leaderboardData: PeriodStandings }
    >
  | FetchAction<typeof t.GET_JOIN_LEAGUE_DETAILS, { leagueData: League }>
  | FetchAction<typeof t.GET_INVITED_LEAGUES, { matchId: Id; rivalLeagues: League[] }>
  | FetchAction<
      typeof t.COMPARISON_SQUAD,
      {
        /**
         * The fields are optional, and the user's squads come as a list to be ranked, while the
         * rival has a single squad here.
         */
        rivalSquad?: ComparedSquad;
        userSquad?: ComparedSquad[];
        rivalInfo?: LeagueEntry;
        rivalSquads?: ComparedSquad[];
      }
    >
  | {
      /**
       * The points of cricket, football and kabaddi have different shapes, so each sport has its
       * own type and field. None of the three has a failure case.
       */
      type: typeof t.MATCH_PLAYER_POINTS_BREAKDOWN;
      matchId: Id;
      matchPlayerBreakDown: CricketPointStatistics;
    }
  | {
      type: typeof t.FOOTBALL_MATCH_PLAYER_POINTS_BREAKDOWN;
      matchId: Id;
      footballMatchPlayerBreakDown: FootballPointStatistics;
    }
  | {
      type: typeof t.KB_MATCH_PLAYER_POINTS_BREAKDOWN;
      matchId: Id;
      kabaddiMatchPlayerBreakDown: KabaddiPointStatistics;
      kabaddiMatchPlayerBreakDownRaw: KabaddiPointStatistics;
    }
  | { type: typeof t.PLAYER_STATS; playerStats: PlayerStatsHistory; matchId: Id }
  | {
      type: typeof t.GET_PROMO_CODES;
      /**
       * The same two cases as in `FetchAction`, written out: promo codes are present unless
       * `unableToFetch` is true.
       */
      unableToFetch?: false;
      promoCodes: PromoCodeEntry[];
      leagueData?: object;
    }
  | { type: typeof t.GET_PROMO_CODES; unableToFetch: true }
  | { type: typeof t.PROMO_CODE_USED; id: Id }
  | { type: typeof t.CHECK_PROMO_AVAILABILITY; appliedPromoCode: PromoCodeEntry }
  | { type: typeof t.REMOVE_APPLIED_PROMO_CODE }
  | { type: typeof t.CHANGE_PROMO_CODE_ANIMATION_VISIBILITY; visibility: boolean }
  | { type: typeof t.PROMOCODE_FOR_LEAGUE; promoCode: PromoCodeEntry[] }
  | {
      type: typeof t.UPDATE_PROMO_LIKE_DISLIKE;
      payload: { promocodeForLeague: PromoCodeEntry[] };
    }
  | { type: typeof t.GET_TEAM_VOTE; count?: TeamVoteCount }
  | { type: typeof t.GET_PRIVATE_LEAGUE_BREAKUP; getPrivateLeagueBreakup: PrivateLeagueBreakup }
  | { type: typeof t.UNREAD_ARTICLES_COUNT; unreadArticles?: number }
  | { type: typeof t.SHOW_JOIN; showJoin: boolean }
  | { type: typeof t.SET_JOIN_LEAGUE_LOADING; payload: { value: boolean } }
  | { type: 'SHOW_LEAGUE_CARD_OFFER_TOOLTIP'; payload: { value: boolean } }
  | ({ type: typeof t.TOGGLE_LEAGUE_INFO_MODAL; status: boolean } & LeagueInfoSheet)
  | { type: typeof t.TOGGLE_BONUS_INFO_MODAL; status: boolean; league?: League | '' }
  | ({ type: typeof t.TOGGLE_SQUAD_INFO_MODAL; status: boolean } & SquadInfoSheet)
  | { type: typeof t.TOGGLE_GIFFY_MODAL; status: boolean; messageDetails?: SelectedMessage };
