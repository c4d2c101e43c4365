import dayjs from 'dayjs';

import * as t from '../core/actionTypes';
import {
  ACADEMY_UNREAD_COUNT,
  COMPARE_TEAM,
  GET_FOOTBALL_MATCH_PLAYER_STATS,
  GET_INVITED_LEAGUES,
  GET_JOIN_LEAGUE_DETAILS,
  GET_KABADDI_MATCH_PLAYER_STATS,
  GET_LIVE_SCORE,
  GET_MATCH_PLAYER_STATS,
  GET_MY_SQUADS_BY_MATCH_ID,
  GET_PLAYER_STATS,
  GET_PRIVATE_LEAGUE_BREAKUP,
  INDIVIDUAL_LEAGUES_BY_ID,
  JOINED_LEAGUES_BY_MATCH_ID,
  LEADERBOARD_DATA_BY_ID,
  LEAGUE_PDF,
  LEAGUES_BY_MATCH_ID,
  MATCH_DATA_BY_MATCH_ID,
  NEW_LEADERBOARD_LIST,
  PLAYERS_BY_MATCH_ID,
  TEAM_VOTE,
} from '../core/endpoints';
import { leagueCategory } from '../core/leagueLists';
import { promoContext } from '../core/promoCodes';
import { type Id, sameId } from '../core/records/id';
import type { PeriodStandings } from '../core/records/leaderboard';
import type {
  JoinedLeaguesAnswer,
  League,
  LeagueEntry,
  LeaguesAnswer,
  PrivateLeagueBreakup,
} from '../core/records/league';
import type { Match, TeamVoteCount } from '../core/records/match';
import type { MatchDetails } from '../core/records/score';
import type { Player, Squad } from '../core/records/squad';
import type {
  CricketPointStatistics,
  FootballPointStatistics,
  KabaddiPointStatistics,
  PlayerMatch,
} from '../core/records/statistics';
import type { Dispatch, RootState, Task } from '../core/store';
import type { Navigation } from '../shell/NavigationService';
import { noteScore } from './followedScores';
import { hostedFile } from './http/client';
import {
  complete,
  get,
  getList,
  getOr,
  getRecord,
  post,
  put,
  shapes,
  task,
  withQuery,
} from './http/request';
import { lastAsked } from './lastAsked';
import { pauseUntilConnected } from './pause';
import { leagueNews, news, squadNews } from './news';
import { getPromoCodes } from './promoCodes';
import { send } from './send';
import { storedUser } from './sessionStart';
import { storeFile } from './storeFile';
import { failureToast } from './toast';

const plainAccept = { shape: shapes.plainAccept };

const matchNews = news();

/** For questions about a match's record, which comes with its leagues, too. Gives the latest that is known after an answer. */
function askAboutMatch(getState: () => RootState, matchId: Id) {
  const isNews = matchNews.ask();
  return (answer?: Match): Match | undefined => {
    const held = getState().leaguesReducer.matchData[matchId];
    const isLatest = answer && isNews(matchId);
    return isLatest || !held ? answer : { ...held, match_details: held.matchDetails };
  };
}

const listNews = news();

/** The leagues of a match: one category, or with none given all of them. */
export const leaguesByMatchId = (matchId: Id, leagueType?: string): Task<Promise<boolean>> =>
  task(async (dispatch, getState) => {
    const isNews = listNews.ask();
    const matchAfter = askAboutMatch(getState, matchId);
    const type = leagueType === 'battles' ? 'head_to_head' : leagueType;
    const address = withQuery(complete(LEAGUES_BY_MATCH_ID, matchId), { type });
    const answer = await get<LeaguesAnswer | undefined>(address);
    if (answer.failed) dispatch({ type: t.LEAGUES_BY_MATCH_ID, unableToFetch: true });
    if (!answer.ok || !answer.data) return false;
    if (isNews(`${matchId} ${leagueType}`)) {
      dispatch({
        type: t.LEAGUES_BY_MATCH_ID,
        leaguesData: { ...answer.data, match: matchAfter(answer.data.match) },
        ...(leagueType !== undefined && { leagueType }),
        matchId,
      });
    }
    return true;
  });

const joinedNews = news();

export const joinedLeaguesByMatchId = (
  matchId: Id,
  onLoaded?: (answer: JoinedLeaguesAnswer) => void,
): Task<Promise<boolean>> =>
  task(async (dispatch, getState) => {
    const isNews = joinedNews.ask();
    const matchAfter = askAboutMatch(getState, matchId);
    const address = complete(JOINED_LEAGUES_BY_MATCH_ID, matchId);
    const answer = await getOr<JoinedLeaguesAnswer>(address, { leagues: [] });
    if (!answer.ok) {
      dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, unableToFetch: true });
      return false;
    }
    onLoaded?.(answer.data);
    if (!isNews(matchId)) return true;
    const leaguesData = { ...answer.data, match: matchAfter(answer.data.match) };
    dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, leaguesData, matchId });
    return true;
  });

export const getInvidualLeaguesById = (leagueId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await getRecord<League>(complete(INDIVIDUAL_LEAGUES_BY_ID, leagueId));
    if (!answer.ok) {
      dispatch({ type: t.INDIVIDUAL_LEAGUES_BY_ID, unableToFetch: true });
      return false;
    }
    const league = answer.data;
    dispatch({
      type: t.INDIVIDUAL_LEAGUES_BY_ID,
      leagueData: league,
      matchId: league.match_id,
      leagueId: league.id,
      leagueType: leagueCategory(league),
    });
    return true;
  });

/** Takes a league's id or its invite code. One that is there already is renewed without a word of failure. */
export const getJoinLeagueDetails = (
  idOrCode: Id,
  onLoaded?: (league: League) => void,
  isThere = false,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const isNews = leagueNews.ask();
    const answer = await getRecord<League>(complete(GET_JOIN_LEAGUE_DETAILS, idOrCode));
    if (!answer.ok) {
      dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, unableToFetch: true });
      if (isThere) return;
      const text = 'Unable to validate league code. Please try again.';
      dispatch(failureToast('Join League Failed', text, answer.data));
      return;
    }
    const league = answer.data;
    void dispatch(getPromoCodes(promoContext(league)));
    if (isNews(league.id)) {
      dispatch({ type: t.GET_JOIN_LEAGUE_DETAILS, leagueData: league, unableToFetch: false });
    }
    if (Object.keys(league).length > 0) onLoaded?.(league);
  });

const invitedNews = news();

export const getInvitedLeagues = (matchId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isNews = invitedNews.ask();
    const answer = await getList<League>(complete(GET_INVITED_LEAGUES, matchId));
    if (!answer.ok) dispatch({ type: t.GET_INVITED_LEAGUES, unableToFetch: true });
    else if (isNews(matchId)) {
      dispatch({ type: t.GET_INVITED_LEAGUES, rivalLeagues: answer.data, matchId });
    }
    return answer.ok;
  });

export const matchByMatchId = (matchId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isNews = matchNews.ask();
    const answer = await get<Match | undefined>(complete(MATCH_DATA_BY_MATCH_ID, matchId));
    if (answer.failed) dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, unableToFetch: true });
    if (!answer.ok || !answer.data) return false;
    if (isNews(matchId)) {
      dispatch({ type: t.MATCH_DATA_BY_MATCH_ID, matchData: answer.data, matchId });
    }
    return true;
  });

const scoreNews = news();

export const getLiveScore = (matchId: Id, sportId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const address = withQuery(complete(GET_LIVE_SCORE, matchId), { sport_id: sportId });
    const isNews = scoreNews.ask();
    const answer = await get<MatchDetails>(address);
    dispatch(
      answer.ok && isNews(matchId)
        ? { type: t.GET_LIVE_SCORE, matchId, score: answer.data }
        : { type: t.GET_LIVE_SCORE, unableToFetch: true },
    );
    if (answer.ok) noteScore(matchId);
    return answer.ok;
  });

export const mySquadsByMatchId = (matchId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isNews = squadNews.ask();
    const answer = await getList<Squad>(complete(GET_MY_SQUADS_BY_MATCH_ID, matchId));
    if (!answer.ok) {
      dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, unableToFetch: true });
      return false;
    }
    if (!isNews(matchId)) return true;
    void dispatch(playersByMatchId(matchId));
    dispatch({ type: t.GET_MY_SQUADS_BY_MATCH_ID, squadsData: answer.data, matchId });
    return true;
  });

const playerNews = news();

export const playersByMatchId = (matchId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isNews = playerNews.ask();
    const answer = await getList<Player>(complete(PLAYERS_BY_MATCH_ID, matchId));
    if (!answer.ok) {
      dispatch({ type: t.PLAYERS_BY_MATCH_ID, unableToFetch: true });
      return false;
    }
    if (isNews(matchId)) {
      dispatch({ type: t.PLAYERS_BY_MATCH_ID, playerData: answer.data, matchId });
    }
    return true;
  });

const standings = (leagueId: Id, query: Record<string, string | number> = {}) =>
  getList<LeagueEntry>(withQuery(`${complete(INDIVIDUAL_LEAGUES_BY_ID, leagueId)}/squads`, query));

/** Keeps a page of a league's standings; completes with the number of its entries, if it came. */
const standingsPage =
  (type: typeof t.SQUADS_BY_LEAGUE_ID | typeof t.ADD_TO_SQUADS_BY_LEAGUE_ID) =>
  (
    matchId: Id,
    leagueId: Id,
    offset?: number,
    limit?: number,
    oldList?: LeagueEntry[] | false,
    sort?: string,
  ): Task<Promise<number | undefined>> =>
  async (dispatch) => {
    let received: number | undefined;
    await dispatch(
      task(async () => {
        const page = { limit: limit || 50, offset: offset || 0, sort: sort || 'rank' };
        const answer = await standings(leagueId, page);
        if (!answer.ok) {
          dispatch({ type, unableToFetch: true });
          return;
        }
        dispatch({
          type,
          matchId,
          leagueData: answer.data,
          leagueId,
          offset,
          unableToFetch: false,
          userData: await storedUser(),
          oldList,
        });
        received = answer.data.length;
      }),
    );
    return received;
  };

/** A page in place of what is shown there and below. */
export const squadsByLeagueId = standingsPage(t.SQUADS_BY_LEAGUE_ID);
export const addToSquadsByLeagueId = standingsPage(t.ADD_TO_SQUADS_BY_LEAGUE_ID);

export const getMegaLeagueLeaderBoard = (matchId: Id, leagueId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await standings(leagueId);
    dispatch(
      answer.ok
        ? {
            type: t.MEGA_LEAGUE_LEADER_BOARD,
            matchId,
            leagueData: answer.data,
            leagueId,
            unableToFetch: false,
          }
        : { type: t.MEGA_LEAGUE_LEADER_BOARD, unableToFetch: true },
    );
    return answer.ok;
  });

export const getTeamComparison = (
  leagueId: Id,
  rivalSquadId: Id,
  userId: Id,
  rivalUserId: Id,
  rivalInfo: LeagueEntry | undefined,
): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await get<Record<string, Squad[] | undefined>>(
      withQuery(COMPARE_TEAM, { league_id: leagueId, rival_squad_id: rivalSquadId }),
    );
    if (!answer.ok) {
      dispatch({ type: t.COMPARISON_SQUAD, unableToFetch: true });
      return false;
    }
    const rivalSquads = answer.data[rivalUserId];
    dispatch({
      type: t.COMPARISON_SQUAD,
      rivalSquad: rivalSquads?.find(({ id }) => sameId(id, rivalSquadId)) ?? rivalSquads?.[0],
      userSquad: answer.data[userId],
      rivalInfo,
      rivalSquads,
    });
    return true;
  });

interface LeaderboardsAnswer {
  leaderboards?: Record<string, { id?: Id }[]>;
  leaderboard_types?: { type?: string }[];
}

export const getNewLeaderboardlist = (): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await get<LeaderboardsAnswer>(NEW_LEADERBOARD_LIST);
    dispatch(
      answer.ok
        ? {
            type: t.NEW_LEADERBOARD_LIST,
            leaderboardList: answer.data.leaderboards ?? {},
            leaderboardTypes: answer.data.leaderboard_types ?? [],
          }
        : { type: t.NEW_LEADERBOARD_LIST, unableToFetch: true },
    );
    return answer.ok;
  });

export const getLeaderboardDataById = (
  leaderboardId: Id,
  leaderboardType: string,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<PeriodStandings>(
      complete(`${LEADERBOARD_DATA_BY_ID}/`, leaderboardId),
    );
    dispatch(
      answer.ok
        ? {
            type: t.LEADERBOARD_DATA_BY_ID,
            leaderboardData: answer.data || {},
            l_id: leaderboardId,
            l_type: leaderboardType,
          }
        : { type: t.LEADERBOARD_DATA_BY_ID, unableToFetch: true },
    );
  });

export const leaguePDF = (
  leagueId: Id,
  navigation: Pick<Navigation, 'navigate'>,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<{ pdf_link?: string }>(complete(LEAGUE_PDF, leagueId));
    const link = answer.failed ? undefined : answer.data.pdf_link;
    if (link) {
      navigation.navigate('LeaguePdf', { pdf_link: link, title: 'League Pdf' });
      dispatch({ type: t.LEAGUE_PDF, pdf_url: link });
      return;
    }
    const text = 'Unable to generate pdf, please try after some time';
    dispatch(failureToast('PDF generation failed', text, answer.data));
  });

/** Where a match's point statistics are, once there are some. */
const matchFile = (folder: string, matchId: Id): string =>
  `${complete(`${folder}/`, matchId)}.json`;
const uncached = (): string => `?${encodeURIComponent(dayjs().format())}`;

export const matchPlayerStats = (matchType: string, matchId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    if (!matchType) return;
    const folder = complete(GET_MATCH_PLAYER_STATS, matchType.toLowerCase());
    const matchPlayerBreakDown = await hostedFile<CricketPointStatistics>(
      matchFile(folder, matchId) + uncached(),
    );
    if (matchPlayerBreakDown) {
      dispatch({ type: t.MATCH_PLAYER_POINTS_BREAKDOWN, matchId, matchPlayerBreakDown });
    }
  });

export const footballMatchPlayerStats = (matchId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    if (!matchId) return;
    const footballMatchPlayerBreakDown = await hostedFile<FootballPointStatistics>(
      matchFile(GET_FOOTBALL_MATCH_PLAYER_STATS, matchId) + uncached(),
    );
    if (footballMatchPlayerBreakDown) {
      dispatch({
        type: t.FOOTBALL_MATCH_PLAYER_POINTS_BREAKDOWN,
        matchId,
        footballMatchPlayerBreakDown,
      });
    }
  });

export const kabaddiMatchPlayerStats = (matchId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    if (!matchId) return;
    const raw = await hostedFile<KabaddiPointStatistics>(
      matchFile(GET_KABADDI_MATCH_PLAYER_STATS, matchId),
    );
    if (!raw) return;
    dispatch({
      type: t.KB_MATCH_PLAYER_POINTS_BREAKDOWN,
      matchId,
      kabaddiMatchPlayerBreakDown: { ...raw },
      kabaddiMatchPlayerBreakDownRaw: raw,
    });
  });

export const getPlayerStats = (matchId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await getList<PlayerMatch[]>(complete(GET_PLAYER_STATS, matchId));
    if (!answer.failed) dispatch({ type: t.PLAYER_STATS, playerStats: answer.data, matchId });
  });

const askVotes = lastAsked();

export const getTeamVote = (matchId: Id, questionId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isWanted = askVotes(matchId, () => dispatch({ type: t.GET_TEAM_VOTE }));
    const address = withQuery(TEAM_VOTE, { match_id: matchId, id: questionId });
    const answer = await getList<TeamVoteCount>(address, plainAccept);
    if (!answer.failed && answer.data && isWanted()) {
      dispatch({ type: t.GET_TEAM_VOTE, count: answer.data[0] });
    }
    return !answer.failed;
  });

export interface TeamVoteBody {
  question_id: Id;
  answer: unknown;
  user_id: Id;
  match_id: Id;
}

/** A vote without an answer may count all the same: what stands is asked for once somebody can be reached. */
async function findVote({ match_id, question_id }: TeamVoteBody, dispatch: Dispatch) {
  await pauseUntilConnected(500);
  void dispatch(getTeamVote(match_id, question_id));
  await dispatch(joinedLeaguesByMatchId(match_id));
}

export const teamVote = (body: TeamVoteBody): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await post<unknown>(TEAM_VOTE, body, {
      shape: shapes.uncredentialed,
    });
    if (answer.failed) {
      await findVote(body, dispatch);
      return false;
    }
    void dispatch(joinedLeaguesByMatchId(body.match_id));
    dispatch({ type: t.TEAM_VOTE, teamVote: answer.data });
    return true;
  });

export const editTeamVote = (body: TeamVoteBody): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await put<unknown>(TEAM_VOTE, body, plainAccept);
    if (answer.failed) return findVote(body, dispatch);
    void dispatch(joinedLeaguesByMatchId(body.match_id));
    if (!answer.data) return;
    void dispatch(getTeamVote(body.match_id, body.question_id));
    dispatch({ type: t.EDIT_TEAM_VOTE, message: answer.data });
  });

export const getPrivateLeagueBreakup = (): Task<Promise<boolean>> =>
  storeFile<PrivateLeagueBreakup>(GET_PRIVATE_LEAGUE_BREAKUP, (file) => ({
    type: t.GET_PRIVATE_LEAGUE_BREAKUP,
    getPrivateLeagueBreakup: file,
  }));

const askArticles = lastAsked();

export const getunreadAcademyArticles = (matchId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const tell = (unreadArticles?: number) =>
      dispatch({ type: t.UNREAD_ARTICLES_COUNT, unreadArticles });
    const isWanted = askArticles(matchId, () => tell(0));
    const answer = await get<{ unreadArticles?: number } | undefined>(
      complete(ACADEMY_UNREAD_COUNT, matchId),
    );
    if (isWanted()) tell(answer.failed || !answer.data ? 0 : answer.data.unreadArticles);
    return !answer.failed;
  });

export const showBonusInfoModal = (status: boolean, league?: League): Task =>
  send({ type: t.TOGGLE_BONUS_INFO_MODAL, status, league });

export const showLeagueInfoModal = (
  league: League | undefined,
  screen: string,
  status: boolean,
  from?: string,
): Task => send({ type: t.TOGGLE_LEAGUE_INFO_MODAL, status, league, screen, from });

export const showSquadInfoModal = (
  squad: Squad | undefined,
  screen: string,
  status: boolean,
  teamName?: string,
): Task => send({ type: t.TOGGLE_SQUAD_INFO_MODAL, status, squad, screen, teamName });

export const showPlayerBreakDown = (show: boolean, selectedPlayer?: Player): Task =>
  send({ type: t.SHOW_PLAYER_POINTS_BREAKDOWN, show, selectedPlayer });

export const showLeagueCardOfferTooltip = (value: boolean) =>
  ({ type: 'SHOW_LEAGUE_CARD_OFFER_TOOLTIP', payload: { value } }) as const;
