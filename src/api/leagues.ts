/*
 * Requests leagues, matches, scores, squads and standings and dispatches the answers to the store,
 * for the most part under the match or league they belong to. Where answers can overtake each
 * other, a loader calls `begin()` on a guard before its request and asks the returned function,
 * with the key of the record, before it stores the answer. The guards live as long as the module
 * and are shared by all calls. Many failures are dispatched under the action type of the data
 * itself, with `unableToFetch`. The functions at the end send no request and only switch what the
 * interface shows.
 */
import * as t from '../core/actionTypes';
import {
  COMPARE_TEAM,
  GET_INVITED_LEAGUES,
  GET_JOIN_LEAGUE_DETAILS,
  GET_LIVE_SCORE,
  GET_MY_SQUADS_BY_MATCH_ID,
  GET_PRIVATE_LEAGUE_BREAKUP,
  INDIVIDUAL_LEAGUES_BY_ID,
  JOINED_LEAGUES_BY_MATCH_ID,
  LEADERBOARD_DATA_BY_ID,
  LEAGUE_PDF,
  LEAGUES_BY_MATCH_ID,
  MATCH_DATA_BY_MATCH_ID,
  NEW_LEADERBOARD_LIST,
  PLAYERS_BY_MATCH_ID,
} from '../core/endpoints';
import { leagueCategory } from '../core/leagues/leagueLists';
import { promoContext } from '../core/leagues/promoCodes';
import { type Id, sameId } from '../core/records/id';
import type { PeriodStandings } from '../core/records/leaderboard';
import type {
  JoinedLeaguesResponse,
  League,
  LeagueEntry,
  LeaguesResponse,
  PrivateLeagueBreakup,
} from '../core/records/league';
import type { Match } from '../core/records/match';
import type { MatchDetails } from '../core/records/score';
import type { Player, Squad } from '../core/records/squad';
import type { RootState, Thunk } from '../core/store';
import type { Navigation } from '../shell/NavigationService';
import { dispatchAll } from './dispatchAll';
import { loadFileIntoStore } from './hostedFiles/loadFileIntoStore';
import {
  appendEncoded,
  get,
  getList,
  getOrDefault,
  getRequired,
  thunk,
  withQuery,
} from './http/request';
import { createStaleGuard, leagueStaleGuard, squadStaleGuard } from './http/staleGuard';
import { notePolledScore } from './polledScores';
import { getPromoCodes } from './promoCodes';
import { readStoredUser } from './session/sessionStart';
import { failureToast } from './toast';

/**
 * Shared by every loader here that stores a match record: the two league lists through
 * `createMatchGuard`, and `matchByMatchId` directly. Separate guards would let an older match from
 * one of them replace a newer one from another.
 */
const matchStaleGuard = createStaleGuard();

/**
 * Responses with a match may overtake each other. The returned function chooses the newest record:
 * that of the response, or the one in the Redux store.
 */
function createMatchGuard(getState: () => RootState, matchId: Id) {
  // Runs when the guard is created, so create it before the request is sent. Created after the
  // `await`, it would rank an old answer by its arrival.
  const isFresh = matchStaleGuard.begin();
  return (response?: Match): Match | undefined => {
    // Read when the answer is there, not when the request starts, as another loader may have
    // stored a newer match in between.
    const known = getState().leaguesReducer.matchData[matchId];
    const isLatest = response && isFresh(matchId);
    // With a newest match in the response, that one wins. If it is outdated or absent, the stored
    // record is used, with its `matchDetails` repeated as `match_details`, the name used in
    // responses. If nothing is stored, the response is taken as it is, even when undefined.
    return isLatest || !known ? response : { ...known, match_details: known.matchDetails };
  };
}

const listStaleGuard = createStaleGuard();

/** Loads the leagues of a match: one category, or all without `leagueType`. */
export const leaguesByMatchId = (matchId: Id, leagueType?: string): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const isFresh = listStaleGuard.begin();
    // Both guards start before the request. They are separate because the list and the match
    // inside it can be outdated independently.
    const matchAfter = createMatchGuard(getState, matchId);
    // The request uses another name for `battles`; the action further down keeps the caller's
    // name.
    const type = leagueType === 'battles' ? 'head_to_head' : leagueType;
    const url = withQuery(appendEncoded(LEAGUES_BY_MATCH_ID, matchId), { type });
    const response = await get<LeaguesResponse | undefined>(url);
    if (response.failed) dispatch({ type: t.LEAGUES_BY_MATCH_ID, unableToFetch: true });
    // An empty body counts as no result but does not set `unableToFetch`, which depends on
    // `failed` alone.
    if (!response.ok || !response.data) return false;
    // The key joins match and category, so "12 pyramid" does not outdate "12 battles". A request
    // for all leagues has the key "12 undefined". The match guard is consulted only inside this
    // branch, so a list that is dropped leaves the match record alone.
    if (isFresh(`${matchId} ${leagueType}`)) {
      dispatch({
        type: t.LEAGUES_BY_MATCH_ID,
        leaguesData: { ...response.data, match: matchAfter(response.data.match) },
        ...(leagueType !== undefined && { leagueType }),
        matchId,
      });
    }
    // True means that the request succeeded, even if its answer came too late to be stored.
    return true;
  });

const joinedStaleGuard = createStaleGuard();

export const joinedLeaguesByMatchId = (
  matchId: Id,
  onLoaded?: (response: JoinedLeaguesResponse) => void,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch, getState) => {
    const isFresh = joinedStaleGuard.begin();
    const matchAfter = createMatchGuard(getState, matchId);
    const url = appendEncoded(JOINED_LEAGUES_BY_MATCH_ID, matchId);
    const response = await getOrDefault<JoinedLeaguesResponse>(url, { leagues: [] });
    if (!response.ok) {
      dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, unableToFetch: true });
      return false;
    }
    // Called before the check for freshness: the caller gets the answer to its own request even
    // when the store already holds a newer one.
    onLoaded?.(response.data);
    if (!isFresh(matchId)) return true;
    // The match is chosen anew, so a fresh list of leagues cannot bring an outdated match into the
    // store with it.
    const leaguesData = { ...response.data, match: matchAfter(response.data.match) };
    dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, leaguesData, matchId });
    return true;
  });

/**
 * The caller knows just the league; the match and the category under which it is stored are taken
 * from the response.
 */
export const getInvidualLeaguesById = (leagueId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await getRequired<League>(appendEncoded(INDIVIDUAL_LEAGUES_BY_ID, leagueId));
    if (!response.ok) {
      dispatch({ type: t.INDIVIDUAL_LEAGUES_BY_ID, unableToFetch: true });
      return false;
    }
    const league = response.data;
    dispatch({
      type: t.INDIVIDUAL_LEAGUES_BY_ID,
      leagueData: league,
      matchId: league.match_id,
      leagueId: league.id,
      leagueType: leagueCategory(league),
    });
    return true;
  });

/** Loads a league by its id or invite code. With `isRefresh`, failures are not shown. */
export const getJoinLeagueDetails = (
  idOrCode: Id,
  onLoaded?: (league: League) => void,
  isRefresh = false,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    // This guard is imported, so its order also covers other modules that use it.
    const isFresh = leagueStaleGuard.begin();
    const response = await getRequired<League>(appendEncoded(GET_JOIN_LEAGUE_DETAILS, idOrCode));
    if (!response.ok) {
      dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, unableToFetch: true });
      // A refresh that fails is still recorded in the store; just the toast is left out.
      if (isRefresh) return;
      const text = 'Unable to validate league code. Please try again.';
      dispatch(failureToast('Join League Failed', text, response.data));
      return;
    }
    const league = response.data;
    // Not awaited, and started even if the league turns out to be outdated: the promo codes
    // neither delay nor decide the result of this loader.
    void dispatch(getPromoCodes(promoContext(league)));
    // The key is the id from the response, because `idOrCode` may be an invite code. Otherwise the
    // same league would have two separate orders.
    if (isFresh(league.id)) {
      dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, leagueData: league, unableToFetch: false });
    }
    // An empty object is no league, so the caller is not told of it. Freshness plays no part here.
    if (Object.keys(league).length > 0) onLoaded?.(league);
  });

const invitedStaleGuard = createStaleGuard();

export const getInvitedLeagues = (matchId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = invitedStaleGuard.begin();
    const response = await getList<League>(appendEncoded(GET_INVITED_LEAGUES, matchId));
    if (!response.ok) dispatch({ type: t.GET_INVITED_LEAGUES, unableToFetch: true });
    else if (isFresh(matchId)) {
      dispatch({ type: t.GET_INVITED_LEAGUES, rivalLeagues: response.data, matchId });
    }
    return response.ok;
  });

export const matchByMatchId = (matchId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    // Uses the guard of the match records directly. An outdated answer is simply dropped, since
    // the action carries nothing besides the match.
    const isFresh = matchStaleGuard.begin();
    const response = await get<Match | undefined>(appendEncoded(MATCH_DATA_BY_MATCH_ID, matchId));
    if (response.failed) dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, unableToFetch: true });
    if (!response.ok || !response.data) return false;
    if (isFresh(matchId)) {
      dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchData: response.data, matchId });
    }
    return true;
  });

const scoreStaleGuard = createStaleGuard();

export const getLiveScore = (matchId: Id, sportId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const url = withQuery(appendEncoded(GET_LIVE_SCORE, matchId), { sport_id: sportId });
    const isFresh = scoreStaleGuard.begin();
    const response = await get<MatchDetails>(url);
    dispatch(
      response.ok && isFresh(matchId)
        ? { type: t.GET_LIVE_SCORE, matchId, score: response.data }
        : { type: t.GET_LIVE_SCORE, unableToFetch: true },
    );
    // Noted for each successful answer, after the dispatch.
    if (response.ok) notePolledScore(matchId);
    return response.ok;
  });

export const mySquadsByMatchId = (matchId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = squadStaleGuard.begin();
    const response = await getList<Squad>(appendEncoded(GET_MY_SQUADS_BY_MATCH_ID, matchId));
    if (!response.ok) {
      dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, unableToFetch: true });
      return false;
    }
    // An outdated answer ends here with success and does not load the players again.
    if (!isFresh(matchId)) return true;
    // Starts the load of the players of the match without waiting for it. Its failure is recorded
    // under its own action type and does not change the result of this loader.
    void dispatch(playersByMatchId(matchId));
    dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, squadsData: response.data, matchId });
    return true;
  });

/**
 * Players are loaded both directly and by `mySquadsByMatchId`, so two requests for one match can
 * easily be under way together.
 */
const playerStaleGuard = createStaleGuard();

export const playersByMatchId = (matchId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = playerStaleGuard.begin();
    const response = await getList<Player>(appendEncoded(PLAYERS_BY_MATCH_ID, matchId));
    if (!response.ok) {
      dispatch({ type: t.PLAYERS_BY_MATCH_ID, unableToFetch: true });
      return false;
    }
    if (isFresh(matchId)) {
      dispatch({ type: t.PLAYERS_BY_MATCH_ID, playerData: response.data, matchId });
    }
    return true;
  });

/**
 * Standings are found under the address of the league, followed by `/squads`. Without a query no
 * page is chosen, and the server decides how much it returns.
 */
const fetchStandings = (leagueId: Id, query: Record<string, string | number> = {}) =>
  getList<LeagueEntry>(
    withQuery(`${appendEncoded(INDIVIDUAL_LEAGUES_BY_ID, leagueId)}/squads`, query),
  );

/**
 * Creates a loader for a page of standings. It returns the number of loaded entries, or undefined
 * if the request failed.
 */
const createStandingsLoader =
  (type: typeof t.SQUADS_BY_LEAGUE_ID | typeof t.ADD_TO_SQUADS_BY_LEAGUE_ID) =>
  (
    matchId: Id,
    leagueId: Id,
    offset?: number,
    limit?: number,
    oldList?: LeagueEntry[] | false,
    sort?: string,
  ): Thunk<Promise<number | undefined>> =>
  async (dispatch) => {
    // The number leaves the inner thunk through this variable, and the outer function returns it
    // once the inner one is done. It stays undefined on failure, so that 0 can mean an empty page.
    let received: number | undefined;
    await dispatch(
      thunk(async () => {
        // `||` replaces 0 and '' as well as undefined: a limit of 0 becomes 50 and an empty sort
        // becomes 'rank'. Offset 2 with limit 3 asks for the third to the fifth entry. The action
        // below gets the caller's `offset` unchanged, which may be undefined.
        const page = { limit: limit || 50, offset: offset || 0, sort: sort || 'rank' };
        const response = await fetchStandings(leagueId, page);
        if (!response.ok) {
          dispatch({ type, unableToFetch: true });
          return;
        }
        dispatch({
          type,
          matchId,
          leagueData: response.data,
          leagueId,
          offset,
          unableToFetch: false,
          userData: await readStoredUser(),
          oldList,
        });
        // Set after the dispatch, so a caller that receives a number can rely on the page having
        // been handed to the store.
        received = response.data.length;
      }),
    );
    return received;
  };

/** Replaces the standings from `offset` on. */
export const squadsByLeagueId = createStandingsLoader(t.SQUADS_BY_LEAGUE_ID);
/**
 * Adds a page to the standings already loaded: two entries and a page of three from offset 2 make
 * five.
 */
export const addToSquadsByLeagueId = createStandingsLoader(t.ADD_TO_SQUADS_BY_LEAGUE_ID);

/**
 * Requests the standings without offset, limit or sort, and stores them under an action type of
 * their own, apart from the pages above.
 */
export const getMegaLeagueLeaderBoard = (matchId: Id, leagueId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await fetchStandings(leagueId);
    dispatch(
      response.ok
        ? {
            type: t.MEGA_LEAGUE_LEADER_BOARD,
            matchId,
            leagueData: response.data,
            leagueId,
            unableToFetch: false,
          }
        : { type: t.MEGA_LEAGUE_LEADER_BOARD, unableToFetch: true },
    );
    return response.ok;
  });

export const getTeamComparison = (
  leagueId: Id,
  rivalSquadId: Id,
  userId: Id,
  rivalUserId: Id,
  rivalInfo: LeagueEntry | undefined,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    // The response maps user ids to lists of squads, for both users of the comparison.
    const response = await get<Record<string, Squad[] | undefined>>(
      withQuery(COMPARE_TEAM, { league_id: leagueId, rival_squad_id: rivalSquadId }),
    );
    if (!response.ok) {
      dispatch({ type: t.COMPARISON_SQUAD, unableToFetch: true });
      return false;
    }
    const rivalSquads = response.data[rivalUserId];
    // Looks for the requested squad among all of the rival's, and falls back to the first if it is
    // not there. For squad 42 in a list of '41' and '42' this gives '42'. If the response has no
    // entry for the rival, both `rivalSquad` and `rivalSquads` are undefined.
    dispatch({
      type: t.COMPARISON_SQUAD,
      rivalSquad: rivalSquads?.find(({ id }) => sameId(id, rivalSquadId)) ?? rivalSquads?.[0],
      userSquad: response.data[userId],
      rivalInfo,
      rivalSquads,
    });
    return true;
  });

interface LeaderboardsResponse {
  /**
   * The keys are the names that `leaderboard_types` lists as `type`.
   */
  leaderboards?: Record<string, { id?: Id }[]>;
  leaderboard_types?: { type?: string }[];
}

export const getNewLeaderboardlist = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await get<LeaderboardsResponse>(NEW_LEADERBOARD_LIST);
    // Missing fields become an empty object and an empty list, so the store can tell "none" from
    // "not loaded".
    dispatch(
      response.ok
        ? {
            type: t.NEW_LEADERBOARD_LIST,
            leaderboardList: response.data.leaderboards ?? {},
            leaderboardTypes: response.data.leaderboard_types ?? [],
          }
        : { type: t.NEW_LEADERBOARD_LIST, unableToFetch: true },
    );
    return response.ok;
  });

export const getLeaderboardDataById = (
  leaderboardId: Id,
  leaderboardType: string,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await get<PeriodStandings>(
      appendEncoded(`${LEADERBOARD_DATA_BY_ID}/`, leaderboardId),
    );
    // The id and type of the call go along with the data, as the standings are stored together
    // with what they were requested for. An empty body becomes an empty object.
    dispatch(
      response.ok
        ? {
            type: t.LEADERBOARD_DATA_BY_ID,
            leaderboardData: response.data || {},
            l_id: leaderboardId,
            l_type: leaderboardType,
          }
        : { type: t.LEADERBOARD_DATA_BY_ID, unableToFetch: true },
    );
  });

export const leaguePDF = (
  leagueId: Id,
  navigation: Pick<Navigation, 'navigate'>,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await get<{ pdf_link?: string }>(appendEncoded(LEAGUE_PDF, leagueId));
    // A response without a link is treated like a failed one: both end in the toast below, and
    // nothing is dispatched under `LEAGUE_PDF`.
    const link = response.failed ? undefined : response.data.pdf_link;
    if (link) {
      navigation.navigate('LeaguePdf', { pdf_link: link, title: 'League Pdf' });
      dispatch({ type: t.LEAGUE_PDF, pdf_url: link });
      return;
    }
    const text = 'Unable to generate pdf, please try after some time';
    dispatch(failureToast('PDF generation failed', text, response.data));
  });

/**
 * The callback turns the loaded file into the action; loading and the result are left to
 * `loadFileIntoStore`.
 */
export const getPrivateLeagueBreakup = (): Thunk<Promise<boolean>> =>
  loadFileIntoStore<PrivateLeagueBreakup>(GET_PRIVATE_LEAGUE_BREAKUP, (file) => ({
    type: t.GET_PRIVATE_LEAGUE_BREAKUP,
    getPrivateLeagueBreakup: file,
  }));

/**
 * `league` is optional, so the modal can be hidden without naming one.
 */
export const showBonusInfoModal = (status: boolean, league?: League): Thunk =>
  dispatchAll({ type: t.TOGGLE_BONUS_INFO_MODAL, status, league });

export const showLeagueInfoModal = (
  league: League | undefined,
  screen: string,
  status: boolean,
  from?: string,
): Thunk => dispatchAll({ type: t.TOGGLE_LEAGUE_INFO_MODAL, status, league, screen, from });

export const showSquadInfoModal = (
  squad: Squad | undefined,
  screen: string,
  status: boolean,
  teamName?: string,
): Thunk => dispatchAll({ type: t.TOGGLE_SQUAD_INFO_MODAL, status, squad, screen, teamName });

export const showPlayerBreakDown = (show: boolean, selectedPlayer?: Player): Thunk =>
  dispatchAll({ type: t.SHOW_PLAYER_POINTS_BREAKDOWN, show, selectedPlayer });

/**
 * Returns a plain action, unlike the thunks above. `as const` keeps the type as a literal, which
 * lets TypeScript tell this action from others.
 */
export const showLeagueCardOfferTooltip = (value: boolean) =>
  ({ type: 'SHOW_LEAGUE_CARD_OFFER_TOOLTIP', payload: { value } }) as const;
