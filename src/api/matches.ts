import * as t from '../core/actionTypes';
import { watchClock } from '../core/clockSet';
import {
  GET_LEAGUE_BY_CODE,
  GET_LEAGUES_BY_MATCH_ID,
  GET_LIVE_MATCHES_LIST,
  GET_LIVE_SCORE,
  GET_MY_JOINED_LEAGUES_BY_MATCH_ID,
  GET_MY_SQUADS_BY_MATCH_ID,
  GET_UPCOMING_MATCHES_LIST,
  GET_WALLET,
} from '../core/endpoints';
import type { Id } from '../core/records/id';
import type { League, LeaguesAnswer } from '../core/records/league';
import type { Match, UpcomingMatches } from '../core/records/match';
import type { WalletBalance } from '../core/records/wallet';
import { getSportsEndpoint } from '../core/sports';
import type { Action, Task } from '../core/store';
import { clockAhead } from '../core/time';
import { complete, get, getOr, getRecord, shapes, task, together, withQuery } from './http/request';
import { isRefusal } from './lostResponses';
import { askAboutUser, news } from './news';
import { playersAddress } from './playersAddress';
import { send } from './send';
import { failureToast } from './toast';

export const disableDeepLink = (): Task => send({ type: t.DISABLE_DEEP_LINK });

export const setSelectionCriteriaCricket = (newCricketSelectionCriteria: boolean): Action => ({
  type: t.SET_SELECTION_CRITERIA_CRICKET,
  payload: { newCricketSelectionCriteria },
});

const plain = { shape: { headers: shapes.plainAccept.headers } };

const comingNews = news();

/** Answers whether they have come. */
export const getUpcomingMatches = (): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isNews = comingNews.ask();
    const asked = Date.now();
    const isClockSet = watchClock();
    const answer = await getRecord<UpcomingMatches>(GET_UPCOMING_MATCHES_LIST, plain);
    if (answer.failed || !isNews()) return !answer.failed;
    // Where nothing is to come, that is known.
    const upcomingMatches = { ...answer.data, matches: answer.data.matches ?? {} };
    dispatch({
      type: t.GET_UPCOMING_MATCHES_LIST,
      upcomingMatches,
      serverTimeDiff: isClockSet()
        ? undefined
        : clockAhead(upcomingMatches.server_time, asked, Date.now()),
    });
    for (const sport of ['cricket', 'football', 'kabaddi'] as const) {
      const matches = upcomingMatches.matches[sport] ?? [];
      dispatch({ type: t.UPDATE_USER_LEAGUES, matches, sport_type: sport });
    }
    return true;
  });

const uncredentialed = { shape: shapes.uncredentialed };

const ownNews = news();

export const getLiveMatches = (limit?: number): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const address = withQuery(GET_LIVE_MATCHES_LIST, { limited: limit });
    const isNews = ownNews.ask();
    const answer = await getOr<{ matches?: Match[] }>(address, {}, uncredentialed);
    if (answer.failed || !isNews()) return !answer.failed;
    // Who has played none is not one who waits for them.
    const { matches = [] } = answer.data;
    dispatch({ type: t.GET_LIVE_MATCHES, matchesList: { ...answer.data, matches } });
    dispatch({ type: t.UPDATE_USER_LEAGUES, matches });
    return true;
  });

/** The live score of a match with a short id is asked for with a leading zero. */
const padded = (matchId: Id): Id => (Number(matchId) > 9 ? matchId : `0${matchId}`);

export const getLeaguesInfoForAMatch = (sport: string, matchId: Id): Task<Promise<void>> =>
  task(async (dispatch, getState) => {
    const { walletAfter } = askAboutUser(getState);
    const answers = await together(
      get<LeaguesAnswer>(complete(getSportsEndpoint(GET_LEAGUES_BY_MATCH_ID, sport), matchId)),
      get<unknown>(complete(getSportsEndpoint(GET_MY_JOINED_LEAGUES_BY_MATCH_ID, sport), matchId)),
      get<unknown>(complete(GET_MY_SQUADS_BY_MATCH_ID, matchId)),
      get<unknown>(playersAddress(sport, matchId)),
      get<unknown>(
        withQuery(complete(GET_LIVE_SCORE, padded(matchId)), {
          sport_id: sport === 'football' ? 2 : 1,
        }),
      ),
      getRecord<WalletBalance>(GET_WALLET),
    );
    if (!answers) {
      dispatch({ type: t.GET_LEAGUES_INFO_FOR_A_MATCH, unableToFetch: true });
      return;
    }
    const [leaguesData, joinedLeagues, squadsData, playersData, score, wallet] = answers;
    dispatch({ type: t.GET_WALLET, walletBalance: walletAfter(wallet) });
    dispatch({
      type: t.GET_LEAGUES_INFO_FOR_A_MATCH,
      groupedLeague: leaguesData,
      joinedLeagues,
      squadsData,
      playersData,
      matchId,
      sportType: sport,
      score,
    });
    dispatch({ type: t.GET_LEAGUES, leaguesData, matchId, sportType: sport });
  });

export const getLeagueByCode = (
  sport: string,
  leagueCode: string,
  /** Null where there is none, undefined where nobody could tell. */
  onLeague?: (league: League | null | undefined) => void,
  quiet = false,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = complete(getSportsEndpoint(GET_LEAGUE_BY_CODE, sport), leagueCode);
    const answer = await get<League>(address);
    if (answer.ok) {
      onLeague?.(answer.data);
      dispatch({ type: t.GET_LEAGUE_BY_CODE, leagueData: answer.data, unableToFetch: false });
      return;
    }
    if (answer.failed) onLeague?.(isRefusal(answer) ? null : undefined);
    dispatch({ type: t.GET_LEAGUE_BY_CODE, unableToFetch: true });
    if (quiet) return;
    const text = 'Unable to validate league code. Please try again.';
    dispatch(failureToast('Join League Failed', text, answer.data));
  });
