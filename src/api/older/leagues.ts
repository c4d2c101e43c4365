/** Ways to the leagues and squads of a match, and leagues that have ended. */
import dayjs from 'dayjs';

import * as t from '../../core/actionTypes';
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
import { sameId, type Id } from '../../core/records/id';
import type { League, LeaguesAnswer } from '../../core/records/league';
import type { UserLeagues } from '../../core/records/match';
import { getSportsEndpoint } from '../../core/sports';
import type { Dispatch, Task } from '../../core/store';
import { wait } from '../../core/wait';
import { device } from '../../platform/device';
import { enterLeague, enterNewLeague } from '../entries';
import { complete, get, post, put, task, withQuery, type ServerTexts } from '../http/request';
import { CANNOT_JOIN, hasJoinedWithAll, walletAfterJoin } from '../joinAnswer';
import { getInvitedLeagues } from '../leagues';
import { entering, oneAtATime } from '../money';
import { playersAddress } from '../playersAddress';
import { send } from '../send';
import { storedUser } from '../sessionStart';
import { storeFile } from '../storeFile';
import type { RejoinLeagueBody } from '../squads';
import { failureToast, successToast } from '../toast';

export const changeUnreadMessageStatus = (matchId: Id, leagueId: Id, status: unknown): Task =>
  send({ type: t.CHANGE_UNREAD_MESSAGE_STATUS, matchId, leagueId, status });
export const clearRedirectToMatches = (): Task => send({ type: t.CLEAR_REDIRECT_TO_MATCHES });
export const clearSavedSquadFlag = (): Task => send({ type: t.CLEAR_SQUAD_SAVED_FLAG });
export const disableInvalidJoinLeagueCode = (): Task =>
  send({ type: t.DISABLE_INVALID_JOIN_LEAGUE_CODE });
export const joinLeagueDeepLink = (joinLeagueDeepLink: boolean): Task =>
  send({ type: t.JOIN_LEAGUE_DEEP_LINK, joinLeagueDeepLink });
export const resetUserLeaguesFlag = (): Task => send({ type: t.RESET_USER_LEAGUES_FLAG });
export const swithMatch = (matchId: Id): Task => send({ type: t.SWITCH_MATCH, matchId });
export const hideSelectedGroupLeague = (): Task =>
  send({ type: t.HIDE_GROUP_LEAGUE }, { type: t.HIDE_MODAL });

export const getUserLeague = (sport: string, matchId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<UserLeagues>(getSportsEndpoint(GET_USER_LEAGUES, sport));
    dispatch(
      answer.ok
        ? { type: t.GET_USER_LEAGUES, userLeagues: answer.data, matchId }
        : { type: t.GET_USER_LEAGUES, unableToFetch: true },
    );
  });

export const getLeaguesByMatchId = (
  sport: string,
  matchId: Id,
  leagueType?: string,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = complete(getSportsEndpoint(GET_LEAGUES_BY_MATCH_ID, sport), matchId);
    const answer = await get<(LeaguesAnswer & ServerTexts) | undefined>(
      withQuery(address, { type: leagueType }),
    );
    if (!answer.ok) {
      dispatch({ type: t.GET_LEAGUES_BY_MATCH_ID, unableToFetch: true });
      return;
    }
    const leaguesData = answer.data;
    if (!leaguesData || Object.keys(leaguesData).length === 0) {
      const text = "Leagues for this match hasn't created yet.";
      dispatch(failureToast('Match will open soon', text));
      dispatch({ type: t.GET_LEAGUES_BY_MATCH_ID, redirectToMatches: true });
      return;
    }
    dispatch({ type: t.GET_LEAGUES_BY_MATCH_ID, leaguesData, leagueType, matchId });
    const matchDate = leaguesData.match?.date;
    if (matchDate) dispatch({ type: t.UPDATE_MATCH_TIME, matchId, matchDate });
  });

export const getMyJoinedLeaguesByMatchId = (sport: string, matchId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<unknown>(
      complete(getSportsEndpoint(GET_MY_JOINED_LEAGUES_BY_MATCH_ID, sport), matchId),
    );
    dispatch(
      answer.ok
        ? { type: t.GET_MY_JOINED_LEAGUES_BY_MATCH_ID, leaguesData: answer.data, matchId }
        : { type: t.GET_MY_JOINED_LEAGUES_BY_MATCH_ID, unableToFetch: true },
    );
  });

export const getPlayersByMatchAndEventId = (sport: string, matchId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<unknown>(playersAddress(sport, matchId));
    dispatch(
      answer.ok
        ? { type: t.GET_PLAYERS_BY_EVENT_AND_MATCH_ID, playersData: answer.data, matchId }
        : { type: t.GET_PLAYERS_BY_EVENT_AND_MATCH_ID, unableToFetch: true },
    );
  });

export const getSquadsByLeagueId = (
  matchId: Id,
  sport: string,
  leagueId: Id,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const path = fillTemplate(GET_SQUADS_BY_LEAGUE_ID, { league_id: leagueId });
    const answer = await get<unknown>(getSportsEndpoint(path, sport));
    if (!answer.ok) {
      dispatch({ type: t.GET_SQUADS_BY_LEAGUE_ID, unableToFetch: true, leagueId, matchId });
      return;
    }
    dispatch({
      type: t.GET_SQUADS_BY_LEAGUE_ID,
      matchId,
      leagueData: answer.data,
      leagueId,
      unableToFetch: false,
      userData: await storedUser(),
    });
  });

export const getGroupSquadsByLeagueId = (
  matchId: Id,
  sport: string,
  group1Id: Id,
  group2Id?: Id,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = getSportsEndpoint(GET_GROUP_SQUADS_BY_LEAGUE_ID, sport);
    const answer = await get<unknown>(
      withQuery(address, { group1_id: group1Id, group2_id: group2Id }),
    );
    const groups = { matchId, group1Id, group2Id };
    if (!answer.ok) {
      dispatch({ type: t.GET_SQUADS_BY_GROUP_ID, unableToFetch: true, ...groups });
      return;
    }
    dispatch({
      type: t.GET_SQUADS_BY_GROUP_ID,
      ...groups,
      groupData: answer.data,
      unableToFetch: false,
      userData: await storedUser(),
    });
  });

export const getBossLeague = (matchId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<unknown>(withQuery(GET_BOSS_LEAGUE, { match_id: matchId }));
    dispatch(
      answer.ok
        ? { type: t.GET_BOSS_LEAGUE, bossLeague: answer.data }
        : { type: t.GET_BOSS_LEAGUE, unableToFetch: true },
    );
  });

export const getBloggerLeagues = (matchId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = withQuery(GET_BLOGGER_FREE_CONTEST, { match_id: matchId });
    const answer = await get<unknown>(address);
    const contest = answer.failed ? false : answer.data;
    dispatch({
      type: t.GET_FREE_BLOGGER_CONTEST,
      getFreeBloggerContest: contest,
      isBlogger: !answer.failed,
    });
    if (!answer.failed) dispatch({ type: t.JOIN_LEAGUE, joinedLeague: contest });
  });

export const getGroupLeaguePDF = (
  sport: string,
  firstGroupId: Id,
  secondGroupId: Id,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const path = fillTemplate(GET_GROUP_PDF, {
      ground_a_id: firstGroupId,
      group_b_id: secondGroupId,
    });
    const answer = await get<{ pdf_link?: string }>(getSportsEndpoint(path, sport));
    if (answer.ok && answer.data.pdf_link) {
      await device.openUrl(answer.data.pdf_link);
      return;
    }
    const text = 'Unable to generate pdf, please try after some time';
    dispatch(failureToast('PDF generation failed', text, answer.data));
  });

export const getMatchFeeds = (matchId: Id, feedKey: string): Task<Promise<boolean>> =>
  storeFile(
    withQuery(`${complete(GET_MATCH_FEEDS, feedKey)}.json`, { q: dayjs().format() }),
    (matchFeeds) => ({ type: t.GET_MATCH_FEEDS, matchId, matchFeeds }),
  );

export const getBloggerBanner = (): Task<Promise<boolean>> =>
  storeFile(GET_BLOGGER_BANNER, (file) => ({ type: t.GET_BLOGGER_BANNER, getBloggerBanner: file }));

export const getBloggerLeaguesBreakup = (): Task<Promise<boolean>> =>
  storeFile(GET_BLOGGER_LEAGUES_BREAKUP, (file) => ({
    type: t.GET_BLOGGER_BREAKUPS,
    getBloggerBreakups: file,
  }));

export const getAutoScaleLeagueBreakup = (): Task<Promise<boolean>> =>
  storeFile(GET_AUTOSCALE_LEAGUES_BREAKUP, (file) => ({
    type: t.GET_AUTOSCALE_BREAKUPS,
    getAutoScaleBreakups: file,
  }));

const SEE_JOINED_LEAGUES = 'Go to JOINED LEAGUES to see more information';

const isClosedFor = (league: League): boolean =>
  hasJoinedWithAll(league) ||
  league.league_type === 'head_to_head' ||
  (!!league.winning_amount_splitup && !league.winning_amount_splitup.multipleEntryAllowed);

const refreshWhenFull = (dispatch: Dispatch, sport: string, league: League): void => {
  if (league.match_id !== undefined && sameId(league.max_limit, league.total_count)) {
    void dispatch(getLeaguesByMatchId(sport, league.match_id, league.league_type));
  }
};

export const joinLeague = oneAtATime(
  (
    sport: string,
    record: RejoinLeagueBody,
    onFull: (() => void) | undefined,
    onRejoin: (offered: true) => void,
  ): Task<Promise<void>> =>
    task(async (dispatch) => {
      const address = getSportsEndpoint(JOIN_LEAGUE, sport);
      const answer = await enterLeague(address, record, [record.squad_id]);
      if (!answer.ok) {
        void dispatch(getLeaguesByMatchId(sport, record.match_id));
        if (answer.status === 409 && answer.data?.is_rejoin) onRejoin(true);
        else dispatch(failureToast('Join League Failed', CANNOT_JOIN, answer.data));
        return;
      }
      const league = answer.data;
      if (league.is_rejoin) {
        onRejoin(true);
        return;
      }
      device.vibrate(100);
      if (isClosedFor(league)) onFull?.();
      refreshWhenFull(dispatch, sport, league);
      if (league.match_id !== undefined) void dispatch(getInvitedLeagues(league.match_id));
      dispatch(walletAfterJoin(league));
      dispatch({ type: t.JOIN_LEAGUE, joinedLeague: league });
      dispatch(successToast('League Joined Successfully', SEE_JOINED_LEAGUES, league));
    }),
  (_sport, { league_id }) => entering(league_id),
);

export const rejoinLeague = oneAtATime(
  (record: RejoinLeagueBody, sport: string, onDone?: () => void): Task<Promise<void>> =>
    task(async (dispatch) => {
      const address = getSportsEndpoint(REJOIN_LEAGUE, 'cricket');
      const answer = await enterNewLeague(address, record);
      if (!answer.ok) {
        void dispatch(getLeaguesByMatchId(sport, record.match_id));
        onDone?.();
        dispatch(failureToast('League Joined Failed', CANNOT_JOIN, answer.data));
        return;
      }
      onDone?.();
      const { match_id: matchId, league_type: leagueType } = answer.data;
      if (matchId !== undefined) {
        void dispatch(getLeaguesByMatchId(sport, matchId, leagueType));
        void dispatch(getInvitedLeagues(matchId));
      }
      dispatch(successToast('League Joined Successfully', SEE_JOINED_LEAGUES, answer.data));
    }),
  ({ league_id }) => entering(league_id),
);

export const switchTeams = (
  sport: string,
  record: object,
  matchId: Id,
  onDone: () => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await put(getSportsEndpoint(JOIN_LEAGUE, sport), record);
    if (!answer.ok) {
      const text = 'Unable to switch squad. Please try again.';
      dispatch(failureToast('Squad Switching Failed', text, answer.data));
      return;
    }
    onDone();
    dispatch({ type: t.SWITCH_TEAM, switchTeamInfo: answer.data, matchId });
    const text = 'Go to MY JOINED SQUADS to see more information';
    dispatch(successToast('Squad Switched Successfully', text, answer.data));
  });

export const createSquadOld = (
  sport: string,
  squad: object,
  onDone: () => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post(getSportsEndpoint(CREATE_SQUAD, sport), squad);
    if (!answer.ok) {
      const text = 'Please try creating squad again.';
      dispatch(failureToast('Squad Creation Failed', text, answer.data));
      return;
    }
    onDone();
    dispatch({ type: t.CREATE_SQUAD, squadData: answer.data });
    const text = 'Go ahead and join a league.';
    dispatch(successToast('Squad Successfully Created', text, answer.data));
  });

export const updateSquad = (
  sport: string,
  squad: object,
  onDone: () => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await put(getSportsEndpoint(CREATE_SQUAD, sport), squad);
    if (!answer.ok) {
      const text = answer.failed
        ? 'Unable to update squad. Please try again.'
        : 'Please try updating squad again.';
      dispatch(failureToast('Squad Updation Failed', text, answer.data));
      return;
    }
    onDone();
    dispatch({ type: t.UPDATE_SQUAD, squadData: answer.data });
    await wait(2000);
    const text = 'Go ahead and join a league.';
    dispatch(successToast('Squad Successfully Updated', text, answer.data));
  });

export const createGroupLeague = oneAtATime(
  (sport: string, league: object): Task<Promise<void>> =>
    task(async (dispatch) => {
      const answer = await post(getSportsEndpoint(CREATE_GROUP_LEAGUE, sport), league);
      if (!answer.ok) {
        const text = 'Please try creating a league again.';
        dispatch(failureToast('Group League Creation Failed', text, answer.data));
        return;
      }
      dispatch({ type: t.HIDE_CREATE_LEAGUE_MODAL });
      dispatch({ type: t.HIDE_MODAL });
      dispatch(successToast('League Battle Successfully Created', SEE_JOINED_LEAGUES, answer.data));
      dispatch({ type: t.CREATE_GROUP_LEAGUE, createdGroupLeague: answer.data });
    }),
  () => ({ name: 'group league' }),
);

export const joinBossLeague = oneAtATime(
  (record: object, matchId: Id, onDone: () => void): Task<Promise<void>> =>
    task(async (dispatch) => {
      const answer = await post(withQuery(JOIN_BOSS_LEAGUE, { match_id: matchId }), record);
      if (answer.failed) return;
      if (!answer.ok) {
        dispatch(failureToast('Join League Failed', CANNOT_JOIN, answer.data));
        return;
      }
      void dispatch(getBossLeague(matchId));
      onDone();
      const text = 'Check Boss League to see more information';
      dispatch(successToast('League Joined Successfully', text, answer.data));
      dispatch({ type: t.JOIN_BOSS_LEAGUE, joinedBossLeague: answer.data });
    }),
  (_record, matchId) => ({ name: `boss league of match ${matchId}` }),
);

export const editSquadBossLeague = (
  squad: unknown,
  matchId: Id,
  onDone: () => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await put(JOIN_BOSS_LEAGUE, { squad, match_id: matchId });
    if (answer.failed) return;
    if (!answer.ok) {
      dispatch(failureToast('Squad editing Failed', CANNOT_JOIN, answer.data));
      return;
    }
    void dispatch(getBossLeague(matchId));
    onDone();
    const text = 'Check Squad Preview for more Information';
    dispatch(successToast('Squad Updated Successfully', text, answer.data));
  });
