import * as t from '../actionTypes';
import { sameId, type Id } from '../records/id';
import type { League } from '../records/league';
import type { LiveMatches, Match, UpcomingMatches, UserLeagues } from '../records/match';
import type { ProfileStats } from '../records/profileStats';
import type { Action } from './actions';
import type { FetchAction } from './fetchAction';
import { reuseEqualParts } from './reuseEqualParts';

export interface MatchState {
  upcomingMatches: UpcomingMatches;
  /** How many seconds the phone's clock is ahead of the server's. Undefined if unknown. */
  serverTimeDiff?: number;
  /** True if the phone's clock may have changed since. Also true after the phone was asleep. */
  isServerTimeStale?: boolean;
  /** The user's ongoing and finished matches. */
  getLiveMatches: LiveMatches;
  userLeagues: UserLeagues;
  /** The first request for `userLeagues` has finished, even if it failed. */
  userLeaguesLoaded: boolean;
  profileStats: ProfileStats;
  /** The last league that was found by its invite code. */
  individualJoinLeague: League;
  /** The user has opened an invitation to a league. Its code is in `deepLinkLeagueCode`. */
  enable_deep_link: boolean;
  deepLinkLeagueCode: string | false;
  /** Cricket squads use the new minimum numbers of players per role. */
  newCricketSelectionCriteria: boolean;
  selectedEventId: number;
}

/** The `sport_id`s of the other two sports. */
const OTHER_SPORTS: Record<string, readonly number[]> = {
  cricket: [2, 3],
  football: [1, 3],
  kabaddi: [1, 2],
};

export type MatchAction =
  | {
      type: typeof t.GET_UPCOMING_MATCHES_LIST;
      upcomingMatches: UpcomingMatches;
      serverTimeDiff?: number;
    }
  | { type: typeof t.MARK_SERVER_TIME_STALE }
  | {
      type: typeof t.UPDATE_USER_LEAGUES;
      matches?: Match[];
      /** The sport whose upcoming matches are replaced. If undefined, all upcoming matches stay. */
      sport_type?: string;
    }
  | FetchAction<typeof t.GET_USER_LEAGUES, { userLeagues: UserLeagues; matchId?: Id }>
  | { type: typeof t.UPDATE_MATCH_TIME; matchId: Id; matchDate?: string }
  | { type: typeof t.RESET_USER_LEAGUES_FLAG }
  | { type: typeof t.GET_LIVE_MATCHES; matchesList: LiveMatches }
  | { type: typeof t.GET_PROFILE_STATS; profileStats: ProfileStats }
  | FetchAction<typeof t.GET_LEAGUE_BY_CODE, { leagueData: League }>
  | { type: typeof t.ENABLE_DEEP_LINK; deepLinkLeagueCode: string }
  | { type: typeof t.DISABLE_DEEP_LINK }
  | {
      type: typeof t.SET_SELECTION_CRITERIA_CRICKET;
      payload: { newCricketSelectionCriteria: boolean };
    };

const initialState: MatchState = {
  upcomingMatches: {},
  getLiveMatches: {},
  userLeagues: {},
  userLeaguesLoaded: false,
  profileStats: {},
  individualJoinLeague: {},
  enable_deep_link: false,
  deepLinkLeagueCode: false,
  newCricketSelectionCriteria: true,
  selectedEventId: 1,
};

/** Replaces ongoing and finished matches of all sports, but upcoming ones of `sport` only. */
function mergeMatches(
  current: UserLeagues,
  matches: readonly Match[],
  sport?: string,
): UserLeagues {
  const filterByStatus = (...statuses: Match['match_status'][]) =>
    matches.filter(({ match_status }) => statuses.includes(match_status));
  const live = filterByStatus('ongoing');
  const past = filterByStatus('completed', 'cancelled');
  const { upcoming = [] } = current;
  const ofOtherSports = upcoming.filter(({ sport_id }) =>
    OTHER_SPORTS[sport ?? '']?.includes(Number(sport_id)),
  );
  return {
    ...current,
    upcoming: sport ? [...filterByStatus('upcoming'), ...ofOtherSports] : upcoming,
    live: live.length > 0 ? live : (current.live ?? []),
    past: past.length > 0 ? past : (current.past ?? []),
  };
}

function withStartTime(current: UserLeagues, matchId: Id, start: string | undefined): UserLeagues {
  const match = current.upcoming?.find(({ id }) => sameId(id, matchId));
  if (!start || !match?.match_date || match.match_date === start) return current;
  return {
    ...current,
    upcoming: current.upcoming?.map((one) => (one === match ? { ...one, match_date: start } : one)),
  };
}

function reduce(state: MatchState, action: Action): MatchState {
  switch (action.type) {
    case t.LOGOUT:
      return initialState;

    case t.GET_UPCOMING_MATCHES_LIST:
      return {
        ...state,
        upcomingMatches: action.upcomingMatches,
        serverTimeDiff: action.serverTimeDiff ?? state.serverTimeDiff,
        isServerTimeStale: action.serverTimeDiff === undefined,
      };

    case t.MARK_SERVER_TIME_STALE:
      return { ...state, isServerTimeStale: true };

    case t.UPDATE_USER_LEAGUES:
      if (!action.matches) return state;
      return {
        ...state,
        userLeagues: mergeMatches(state.userLeagues, action.matches, action.sport_type),
        userLeaguesLoaded: true,
      };

    case t.GET_USER_LEAGUES: {
      if (action.unableToFetch) return { ...state, userLeaguesLoaded: true };
      const { upcoming = [] } = action.userLeagues;
      return {
        ...state,
        userLeagues: { ...action.userLeagues, upcoming: [...upcoming].reverse() },
        userLeaguesLoaded: true,
      };
    }

    case t.UPDATE_MATCH_TIME: {
      const userLeagues = withStartTime(state.userLeagues, action.matchId, action.matchDate);
      return userLeagues === state.userLeagues ? state : { ...state, userLeagues };
    }

    case t.RESET_USER_LEAGUES_FLAG:
      return { ...state, userLeaguesLoaded: false };

    case t.GET_LIVE_MATCHES:
      return { ...state, getLiveMatches: action.matchesList };

    case t.GET_PROFILE_STATS:
      return { ...state, profileStats: action.profileStats };

    // The same data as `GET_PROFILE_STATS`, loaded by the screens where users earn XP.
    case t.USER_PROFILE:
      return { ...state, profileStats: { ...state.profileStats, ...action.userProfile } };

    case t.GET_LEAGUE_BY_CODE:
      return action.unableToFetch ? state : { ...state, individualJoinLeague: action.leagueData };

    case t.ENABLE_DEEP_LINK:
      return { ...state, enable_deep_link: true, deepLinkLeagueCode: action.deepLinkLeagueCode };

    case t.DISABLE_DEEP_LINK:
      return { ...state, enable_deep_link: false, deepLinkLeagueCode: false };

    case t.SET_SELECTION_CRITERIA_CRICKET:
      return {
        ...state,
        newCricketSelectionCriteria: action.payload.newCricketSelectionCriteria,
      };

    default:
      return state;
  }
}

/** Matches that have not changed keep their objects, so they don't re-render. */
export const matchReducer = (state: MatchState = initialState, action: Action): MatchState =>
  reuseEqualParts(state, reduce(state, action));
