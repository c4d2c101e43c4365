/**
 * No screen uses this file. It covers the leagues, players and squads of a match, older ways to
 * join a league, and league types that have ended: battles between groups, celebrity ("boss") and
 * blogger leagues.
 */
import dayjs from 'dayjs';

import * as t from '../../core/actionTypes';
import { wait } from '../../core/async/wait';
import {
  CREATE_GROUP_LEAGUE,
  CREATE_SQUAD,
  fillTemplate,
  GET_AUTOSCALE_LEAGUES_BREAKUP,
  GET_BLOGGER_BANNER,
  GET_BLOGGER_FREE_CONTEST,
  GET_BLOGGER_LEAGUES_BREAKUP,
  GET_BOSS_LEAGUE,
  GET_GROUP_PDF,
  GET_GROUP_SQUADS_BY_LEAGUE_ID,
  GET_LEAGUES_BY_MATCH_ID,
  GET_MATCH_FEEDS,
  GET_MY_JOINED_LEAGUES_BY_MATCH_ID,
  GET_SQUADS_BY_LEAGUE_ID,
  GET_USER_LEAGUES,
  JOIN_BOSS_LEAGUE,
  JOIN_LEAGUE,
  REJOIN_LEAGUE,
} from '../../core/endpoints';
import { getSportsEndpoint } from '../../core/matches/sports';
import { sameId, type Id } from '../../core/records/id';
import type { League, LeaguesResponse } from '../../core/records/league';
import type { UserLeagues } from '../../core/records/match';
import type { Dispatch, Thunk } from '../../core/store';
import { device } from '../../platform/device';
import { dispatchAll } from '../dispatchAll';
import { loadFileIntoStore } from '../hostedFiles/loadFileIntoStore';
import { appendEncoded, get, post, put, thunk, withQuery, type ServerTexts } from '../http/request';
import type { RejoinLeagueBody } from '../joinLeague';
import { getInvitedLeagues } from '../leagues';
import { enterLeague, enterNewLeague } from '../payments/enterLeague';
import {
  CANNOT_JOIN,
  hasJoinedWithAllSquads,
  updateWalletAfterJoin,
} from '../payments/joinResponse';
import { enteringLeague, oneAtATime } from '../payments/moneyOperations';
import { playersUrl } from '../playersUrl';
import { readStoredUser } from '../session/sessionStart';
import { failureToast, successToast } from '../toast';

/**
 * This and the creators down to `hideSelectedGroupLeague` send no request; they only pass their
 * arguments on to the reducers.
 */
export const changeUnreadMessageStatus = (matchId: Id, leagueId: Id, status: unknown): Thunk =>
  dispatchAll({ type: t.CHANGE_UNREAD_MESSAGE_STATUS, matchId, leagueId, status });
export const clearRedirectToMatches = (): Thunk =>
  dispatchAll({ type: t.CLEAR_REDIRECT_TO_MATCHES });
export const clearSavedSquadFlag = (): Thunk => dispatchAll({ type: t.CLEAR_SQUAD_SAVED_FLAG });
export const disableInvalidJoinLeagueCode = (): Thunk =>
  dispatchAll({ type: t.DISABLE_INVALID_JOIN_LEAGUE_CODE });
/**
 * Inside the function, the parameter hides the creator of the same name, so the action carries the
 * boolean.
 */
export const joinLeagueDeepLink = (joinLeagueDeepLink: boolean): Thunk =>
  dispatchAll({ type: t.JOIN_LEAGUE_DEEP_LINK, joinLeagueDeepLink });
export const resetUserLeaguesFlag = (): Thunk => dispatchAll({ type: t.RESET_USER_LEAGUES_FLAG });
export const swithMatch = (matchId: Id): Thunk => dispatchAll({ type: t.SWITCH_MATCH, matchId });
/**
 * Two actions, in this order: the league goes first, then the modal.
 */
export const hideSelectedGroupLeague = (): Thunk =>
  dispatchAll({ type: t.HIDE_GROUP_LEAGUE }, { type: t.HIDE_MODAL });

/**
 * The request covers the whole sport. The match id is not part of the URL and only travels with
 * the action, for the reducer.
 */
export const getUserLeague = (sport: string, matchId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await get<UserLeagues>(getSportsEndpoint(GET_USER_LEAGUES, sport));
    dispatch(
      response.ok
        ? { type: t.GET_USER_LEAGUES, userLeagues: response.data, matchId }
        : { type: t.GET_USER_LEAGUES, unableToFetch: true },
    );
  });

/**
 * Also serves as the reload after a join, whether it went well or not. It ends in one of three
 * ways: the leagues are stored, the load is marked as failed, or the user is sent back to the
 * matches.
 */
export const getLeaguesByMatchId = (
  sport: string,
  matchId: Id,
  leagueType?: string,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const url = appendEncoded(getSportsEndpoint(GET_LEAGUES_BY_MATCH_ID, sport), matchId);
    const response = await get<(LeaguesResponse & ServerTexts) | undefined>(
      withQuery(url, { type: leagueType }),
    );
    if (!response.ok) {
      dispatch({ type: t.GET_LEAGUES_BY_MATCH_ID, unableToFetch: true });
      return;
    }
    const leaguesData = response.data;
    // An empty answer is no failure: the match has no leagues yet. For both undefined and `{}`, a
    // toast tells why, and `redirectToMatches` is set, which `clearRedirectToMatches` is there to
    // take back.
    if (!leaguesData || Object.keys(leaguesData).length === 0) {
      const text = "Leagues for this match hasn't created yet.";
      dispatch(failureToast('Match will open soon', text));
      dispatch({ type: t.GET_LEAGUES_BY_MATCH_ID, redirectToMatches: true });
      return;
    }
    dispatch({ type: t.GET_LEAGUES_BY_MATCH_ID, leaguesData, leagueType, matchId });
    const matchDate = leaguesData.match?.date;
    // The leagues come with the match they belong to, so a changed start time is passed on as
    // well. Without a date, the known time stays untouched.
    if (matchDate) dispatch({ type: t.UPDATE_MATCH_TIME, matchId, matchDate });
  });

/**
 * After a failure, the action carries neither data nor the match id, only `unableToFetch`.
 */
export const getMyJoinedLeaguesByMatchId = (sport: string, matchId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await get<unknown>(
      appendEncoded(getSportsEndpoint(GET_MY_JOINED_LEAGUES_BY_MATCH_ID, sport), matchId),
    );
    dispatch(
      response.ok
        ? { type: t.GET_MY_JOINED_LEAGUES_BY_MATCH_ID, leaguesData: response.data, matchId }
        : { type: t.GET_MY_JOINED_LEAGUES_BY_MATCH_ID, unableToFetch: true },
    );
  });

/**
 * The result is stored under the match, although the address comes from `playersUrl` and not from
 * a template here.
 */
export const getPlayersByMatchAndEventId = (sport: string, matchId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await get<unknown>(playersUrl(sport, matchId));
    dispatch(
      response.ok
        ? { type: t.GET_PLAYERS_BY_EVENT_AND_MATCH_ID, playersData: response.data, matchId }
        : { type: t.GET_PLAYERS_BY_EVENT_AND_MATCH_ID, unableToFetch: true },
    );
  });

/**
 * Stores the squads of a league together with the stored user. Unlike in the loaders above, the
 * ids are part of the failure action too.
 */
export const getSquadsByLeagueId = (
  matchId: Id,
  sport: string,
  leagueId: Id,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const path = fillTemplate(GET_SQUADS_BY_LEAGUE_ID, { league_id: leagueId });
    const response = await get<unknown>(getSportsEndpoint(path, sport));
    if (!response.ok) {
      dispatch({ type: t.GET_SQUADS_BY_LEAGUE_ID, unableToFetch: true, leagueId, matchId });
      return;
    }
    // The stored user is read while the action is being built, so nothing is dispatched until that
    // read has ended. If it throws, the squads do not reach the store either.
    dispatch({
      type: t.GET_SQUADS_BY_LEAGUE_ID,
      matchId,
      leagueData: response.data,
      leagueId,
      unableToFetch: false,
      userData: await readStoredUser(),
    });
  });

/**
 * Loads the squads of a battle between groups. The second group may be missing, for instance as
 * long as nobody has taken up the battle.
 */
export const getGroupSquadsByLeagueId = (
  matchId: Id,
  sport: string,
  group1Id: Id,
  group2Id?: Id,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const url = getSportsEndpoint(GET_GROUP_SQUADS_BY_LEAGUE_ID, sport);
    const response = await get<unknown>(
      withQuery(url, { group1_id: group1Id, group2_id: group2Id }),
    );
    // Goes into both actions, so that a failure can be matched to its groups just as a success
    // can.
    const groups = { matchId, group1Id, group2Id };
    if (!response.ok) {
      dispatch({ type: t.GET_SQUADS_BY_GROUP_ID, unableToFetch: true, ...groups });
      return;
    }
    dispatch({
      type: t.GET_SQUADS_BY_GROUP_ID,
      ...groups,
      groupData: response.data,
      unableToFetch: false,
      userData: await readStoredUser(),
    });
  });

/**
 * `joinBossLeague` and `editSquadBossLeague` call this after a success, to replace what the store
 * holds by the server's new state.
 */
export const getBossLeague = (matchId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await get<unknown>(withQuery(GET_BOSS_LEAGUE, { match_id: matchId }));
    dispatch(
      response.ok
        ? { type: t.GET_BOSS_LEAGUE, bossLeague: response.data }
        : { type: t.GET_BOSS_LEAGUE, unableToFetch: true },
    );
  });

export const getBloggerLeagues = (matchId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const url = withQuery(GET_BLOGGER_FREE_CONTEST, { match_id: matchId });
    const response = await get<unknown>(url);
    // False stands for "no contest" in the store. The check is for `failed` and not for a missing
    // `ok`, and the same check decides on `isBlogger` and on the second action, so the three
    // agree.
    const contest = response.failed ? false : response.data;
    dispatch({
      type: t.GET_FREE_BLOGGER_CONTEST,
      getFreeBloggerContest: contest,
      isBlogger: !response.failed,
    });
    // The contest also counts as a joined league, so the reducers get the same data a second time
    // under the type that `joinLeague` uses.
    if (!response.failed) dispatch({ type: t.JOIN_LEAGUE, joinedLeague: contest });
  });

export const getGroupLeaguePDF = (
  sport: string,
  firstGroupId: Id,
  secondGroupId: Id,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const path = fillTemplate(GET_GROUP_PDF, {
      ground_a_id: firstGroupId,
      group_b_id: secondGroupId,
    });
    const response = await get<{ pdf_link?: string }>(getSportsEndpoint(path, sport));
    // A successful answer without a link is of no use, so it goes on to the same toast as a
    // failure. With a link, the creator ends here and dispatches nothing.
    if (response.ok && response.data.pdf_link) {
      await device.openUrl(response.data.pdf_link);
      return;
    }
    const text = 'Unable to generate pdf, please try after some time';
    dispatch(failureToast('PDF generation failed', text, response.data));
  });

/**
 * The feed is a JSON file named by its encoded key. The current time in `q` gives the address a
 * new form every second, so a copy cached under an earlier address is not used.
 */
export const getMatchFeeds = (matchId: Id, feedKey: string): Thunk<Promise<boolean>> =>
  loadFileIntoStore(
    withQuery(`${appendEncoded(GET_MATCH_FEEDS, feedKey)}.json`, { q: dayjs().format() }),
    (matchFeeds) => ({ type: t.GET_MATCH_FEEDS, matchId, matchFeeds }),
  );

/**
 * Like the two breakups below, a hosted file that is put into the store as it is; the function
 * passed along only wraps it into the action.
 */
export const getBloggerBanner = (): Thunk<Promise<boolean>> =>
  loadFileIntoStore(GET_BLOGGER_BANNER, (file) => ({
    type: t.GET_BLOGGER_BANNER,
    getBloggerBanner: file,
  }));

export const getBloggerLeaguesBreakup = (): Thunk<Promise<boolean>> =>
  loadFileIntoStore(GET_BLOGGER_LEAGUES_BREAKUP, (file) => ({
    type: t.GET_BLOGGER_BREAKUPS,
    getBloggerBreakups: file,
  }));

export const getAutoScaleLeagueBreakup = (): Thunk<Promise<boolean>> =>
  loadFileIntoStore(GET_AUTOSCALE_LEAGUES_BREAKUP, (file) => ({
    type: t.GET_AUTOSCALE_BREAKUPS,
    getAutoScaleBreakups: file,
  }));

/**
 * Shared by the two ways to join and by the creation of a group league.
 */
const SEE_JOINED_LEAGUES = 'Go to JOINED LEAGUES to see more information';

/**
 * Whether the user has no further entry in this league: all squads are in, it is a duel, or its
 * prize split-up does not allow several entries. A split-up without the flag counts as a no, while
 * a league without any split-up stays open.
 */
const isClosedForUser = (league: League): boolean =>
  hasJoinedWithAllSquads(league) ||
  league.league_type === 'head_to_head' ||
  (!!league.winning_amount_splitup && !league.winning_amount_splitup.multipleEntryAllowed);

const refreshIfFull = (dispatch: Dispatch, sport: string, league: League): void => {
  // The last place has just been taken when both numbers agree, say 2 of 2. The list is then
  // loaded anew for the league's type. Without a match id there is nothing to load.
  if (league.match_id !== undefined && sameId(league.max_limit, league.total_count)) {
    void dispatch(getLeaguesByMatchId(sport, league.match_id, league.league_type));
  }
};

/**
 * Enters a league with one squad. It ends with a toast, or with `onRejoin` when the server offers
 * a similar league instead. While an entry runs, another call for the same league only waits for
 * it, and the callbacks of that second call are never used.
 */
export const joinLeague = oneAtATime(
  (
    sport: string,
    record: RejoinLeagueBody,
    onFull: (() => void) | undefined,
    onRejoin: (offered: true) => void,
  ): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const url = getSportsEndpoint(JOIN_LEAGUE, sport);
      const response = await enterLeague(url, record, [record.squad_id]);
      if (!response.ok) {
        // The entry did not work out, so the list on the screen may be out of date. The reload is
        // not waited for.
        void dispatch(getLeaguesByMatchId(sport, record.match_id));
        // A conflict with `is_rejoin` is an offer and not an error, so the caller is asked and no
        // toast appears.
        if (response.status === 409 && response.data?.is_rejoin) onRejoin(true);
        else dispatch(failureToast('Join League Failed', CANNOT_JOIN, response.data));
        return;
      }
      const league = response.data;
      // The same offer can come with a successful status. It has to be caught before the lines
      // below, which would otherwise vibrate, change the wallet and report a league as joined.
      if (league.is_rejoin) {
        onRejoin(true);
        return;
      }
      device.vibrate(100);
      // Tells the screen that this league is done for the user, though other users may still find
      // a place in it.
      if (isClosedForUser(league)) onFull?.();
      refreshIfFull(dispatch, sport, league);
      if (league.match_id !== undefined) void dispatch(getInvitedLeagues(league.match_id));
      // The wallet comes first, so the balance is already adjusted when the joined league reaches
      // the store. The reloads above are not awaited and may end after this creator has.
      dispatch(updateWalletAfterJoin(league));
      dispatch({ type: t.JOIN_LEAGUE, joinedLeague: league });
      dispatch(successToast('League Joined Successfully', SEE_JOINED_LEAGUES, league));
    }),
  (_sport, { league_id }) => enteringLeague(league_id),
);

/**
 * Accepts the offer that `joinLeague` passes to `onRejoin`. Both name their operation after the
 * league's id, so for one league the two cannot run side by side.
 */
export const rejoinLeague = oneAtATime(
  (record: RejoinLeagueBody, sport: string, onDone?: () => void): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const url = getSportsEndpoint(REJOIN_LEAGUE, 'cricket');
      const response = await enterNewLeague(url, record);
      if (!response.ok) {
        void dispatch(getLeaguesByMatchId(sport, record.match_id));
        // Called after a failure as well as after a success, so the caller can end its waiting
        // state either way but cannot tell the outcome from it.
        onDone?.();
        dispatch(failureToast('League Joined Failed', CANNOT_JOIN, response.data));
        return;
      }
      onDone?.();
      // Match and type are taken from the answer, since the league entered may be another one than
      // the league asked for.
      const { match_id: matchId, league_type: leagueType } = response.data;
      if (matchId !== undefined) {
        void dispatch(getLeaguesByMatchId(sport, matchId, leagueType));
        void dispatch(getInvitedLeagues(matchId));
      }
      dispatch(successToast('League Joined Successfully', SEE_JOINED_LEAGUES, response.data));
    }),
  ({ league_id }) => enteringLeague(league_id),
);

/**
 * Sends a PUT to the endpoint for joining, which changes an existing entry. `record` names the
 * entry, the new squad and the old one. After a failure `onDone` is not called, so the screen
 * stays as it is.
 */
export const switchTeams = (
  sport: string,
  record: object,
  matchId: Id,
  onDone: () => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await put(getSportsEndpoint(JOIN_LEAGUE, sport), record);
    if (!response.ok) {
      const text = 'Unable to switch squad. Please try again.';
      dispatch(failureToast('Squad Switching Failed', text, response.data));
      return;
    }
    onDone();
    dispatch({ type: t.SWITCH_TEAM, switchTeamInfo: response.data, matchId });
    const text = 'Go to MY JOINED SQUADS to see more information';
    dispatch(successToast('Squad Switched Successfully', text, response.data));
  });

/**
 * `onDone` runs before the action and the toast, and only after a success. After a failure, the
 * caller hears nothing but the toast.
 */
export const createSquadOld = (
  sport: string,
  squad: object,
  onDone: () => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post(getSportsEndpoint(CREATE_SQUAD, sport), squad);
    if (!response.ok) {
      const text = 'Please try creating squad again.';
      dispatch(failureToast('Squad Creation Failed', text, response.data));
      return;
    }
    onDone();
    dispatch({ type: t.CREATE_SQUAD, squadData: response.data });
    const text = 'Go ahead and join a league.';
    dispatch(successToast('Squad Successfully Created', text, response.data));
  });

/**
 * Uses the endpoint for creating squads, with PUT; the body has to contain the id of the squad.
 */
export const updateSquad = (
  sport: string,
  squad: object,
  onDone: () => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await put(getSportsEndpoint(CREATE_SQUAD, sport), squad);
    if (!response.ok) {
      // The text depends on the kind of failure: `failed` gets the first one, any other answer
      // that is not ok gets the second.
      const text = response.failed
        ? 'Unable to update squad. Please try again.'
        : 'Please try updating squad again.';
      dispatch(failureToast('Squad Updation Failed', text, response.data));
      return;
    }
    onDone();
    dispatch({ type: t.UPDATE_SQUAD, squadData: response.data });
    // The callback and the store update come at once, the toast two seconds later. The promise
    // ends only after that, so whoever awaits it waits as well.
    await wait(2000);
    const text = 'Go ahead and join a league.';
    dispatch(successToast('Squad Successfully Updated', text, response.data));
  });

/**
 * The name of the operation is fixed, so only one group league can be in creation at a time,
 * whatever the sport. A second call gets the promise of the first, and its own league is not sent.
 */
export const createGroupLeague = oneAtATime(
  (sport: string, league: object): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const response = await post(getSportsEndpoint(CREATE_GROUP_LEAGUE, sport), league);
      if (!response.ok) {
        const text = 'Please try creating a league again.';
        dispatch(failureToast('Group League Creation Failed', text, response.data));
        return;
      }
      // The dialog and the modal are closed before the toast is shown. The new league reaches the
      // store last.
      dispatch({ type: t.HIDE_CREATE_LEAGUE_MODAL });
      dispatch({ type: t.HIDE_MODAL });
      dispatch(
        successToast('League Battle Successfully Created', SEE_JOINED_LEAGUES, response.data),
      );
      dispatch({ type: t.CREATE_GROUP_LEAGUE, createdGroupLeague: response.data });
    }),
  () => ({ name: 'group league' }),
);

/**
 * One entry per match at a time, as the key is made of the match and not of the squad.
 */
export const joinBossLeague = oneAtATime(
  (record: object, matchId: Id, onDone: () => void): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const response = await post(withQuery(JOIN_BOSS_LEAGUE, { match_id: matchId }), record);
      // Ends without a toast and without `onDone`. Only an answer that is neither ok nor `failed`
      // gets the toast below.
      if (response.failed) return;
      if (!response.ok) {
        dispatch(failureToast('Join League Failed', CANNOT_JOIN, response.data));
        return;
      }
      // Started but not awaited: the callback and the toast do not wait for the fresh league.
      void dispatch(getBossLeague(matchId));
      onDone();
      const text = 'Check Boss League to see more information';
      dispatch(successToast('League Joined Successfully', text, response.data));
      dispatch({ type: t.JOIN_BOSS_LEAGUE, joinedBossLeague: response.data });
    }),
  (_record, matchId) => ({ name: `boss league of match ${matchId}` }),
);

/**
 * Replaces the squad of an entry that exists already. The match id goes into the body here, while
 * joining puts it into the query. Failures are told apart in the same way as in `joinBossLeague`.
 */
export const editSquadBossLeague = (
  squad: unknown,
  matchId: Id,
  onDone: () => void,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await put(JOIN_BOSS_LEAGUE, { squad, match_id: matchId });
    if (response.failed) return;
    if (!response.ok) {
      dispatch(failureToast('Squad editing Failed', CANNOT_JOIN, response.data));
      return;
    }
    void dispatch(getBossLeague(matchId));
    onDone();
    const text = 'Check Squad Preview for more Information';
    dispatch(successToast('Squad Updated Successfully', text, response.data));
  });
