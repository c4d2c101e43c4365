/*
 * Loads matches and leagues and hands them to the store as actions. The two list loaders ask a
 * guard before the request and drop an answer that is no longer fresh; after the list itself they
 * dispatch its matches once more for the user's leagues. What belongs to a single match comes from
 * six requests that count only together. A league can also be looked up by its code, which answers
 * through a callback as well as the store.
 */
import * as t from '../core/actionTypes';
import { trackClockChange } from '../core/async/onClockChange';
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
import { getServerTimeDiff } from '../core/format/time';
import { getSportsEndpoint } from '../core/matches/sports';
import type { Id } from '../core/records/id';
import type { League, LeaguesResponse } from '../core/records/league';
import type { Match, UpcomingMatches } from '../core/records/match';
import type { WalletBalance } from '../core/records/wallet';
import type { Action, Thunk } from '../core/store';
import { dispatchAll } from './dispatchAll';
import {
  allOrNull,
  appendEncoded,
  get,
  getOrDefault,
  getRequired,
  requestConfigs,
  thunk,
  withQuery,
} from './http/request';
import { createStaleGuard, createUserDataGuard } from './http/staleGuard';
import { isRefusal } from './payments/lostResponses';
import { playersUrl } from './playersUrl';
import { failureToast } from './toast';

export const disableDeepLink = (): Thunk => dispatchAll({ type: t.DISABLE_DEEP_LINK });

export const setSelectionCriteriaCricket = (newCricketSelectionCriteria: boolean): Action => ({
  type: t.SET_SELECTION_CRITERIA_CRICKET,
  payload: { newCricketSelectionCriteria },
});

const plainAccept = { config: { headers: requestConfigs.plainAccept.headers } };

/**
 * Lives outside the creator, so that its calls share it. A guard made anew in each call would know
 * nothing of the other requests.
 */
const upcomingStaleGuard = createStaleGuard();

export const getUpcomingMatches = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = upcomingStaleGuard.begin();
    // Together with the time of arrival, taken below, this frames the moment at which the server
    // wrote down its own time.
    const requestedAt = Date.now();
    const hasClockChanged = trackClockChange();
    const response = await getRequired<UpcomingMatches>(GET_UPCOMING_MATCHES_LIST, plainAccept);
    // An outdated answer is dropped but still gives true, since the request did work. Only a
    // failed one gives false, and neither touches the store.
    if (response.failed || !isFresh()) return !response.failed;
    // In the Redux store, a missing field means "not loaded".
    const upcomingMatches = { ...response.data, matches: response.data.matches ?? {} };
    // If the phone's clock was set during the request, the two local times no longer belong
    // together, so no difference is worked out from them.
    dispatch({
      type: t.GET_UPCOMING_MATCHES_LIST,
      upcomingMatches,
      serverTimeDiff: hasClockChanged()
        ? undefined
        : getServerTimeDiff(upcomingMatches.server_time, requestedAt, Date.now()),
    });
    // A sport that the answer leaves out still gets its action, with an empty list.
    for (const sport of ['cricket', 'football', 'kabaddi'] as const) {
      const matches = upcomingMatches.matches[sport] ?? [];
      dispatch({ type: t.UPDATE_USER_LEAGUES, matches, sport_type: sport });
    }
    return true;
  });

const uncredentialed = { config: requestConfigs.uncredentialed };

/**
 * Separate from the guard of the upcoming matches, so that loading one list does not make the
 * other's answer outdated.
 */
const liveStaleGuard = createStaleGuard();

export const getLiveMatches = (limit?: number): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const url = withQuery(GET_LIVE_MATCHES_LIST, { limited: limit });
    const isFresh = liveStaleGuard.begin();
    const response = await getOrDefault<{ matches?: Match[] }>(url, {}, uncredentialed);
    if (response.failed || !isFresh()) return !response.failed;
    // Without matches, the server omits the field. In the Redux store, that means "not loaded".
    const { matches = [] } = response.data;
    dispatch({ type: t.GET_LIVE_MATCHES, matchesList: { ...response.data, matches } });
    // Goes out once and without a sport, because live matches come in one list and not sorted by
    // sport.
    dispatch({ type: t.UPDATE_USER_LEAGUES, matches });
    return true;
  });

/** For ids below 10, the URL of the live score needs a leading zero. */
const padMatchId = (matchId: Id): Id => (Number(matchId) > 9 ? matchId : `0${matchId}`);

export const getLeaguesInfoForAMatch = (sport: string, matchId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch, getState) => {
    // Made before the requests go out, so that its starting point is older than the wallet that
    // they bring.
    const { mergeWallet } = createUserDataGuard(getState);
    // All six requests start side by side, and either every answer is there or the result is null,
    // so a match is never stored in part. The order here must be that of the names taken from the
    // result below.
    const responses = await allOrNull(
      get<LeaguesResponse>(
        appendEncoded(getSportsEndpoint(GET_LEAGUES_BY_MATCH_ID, sport), matchId),
      ),
      get<unknown>(
        appendEncoded(getSportsEndpoint(GET_MY_JOINED_LEAGUES_BY_MATCH_ID, sport), matchId),
      ),
      get<unknown>(appendEncoded(GET_MY_SQUADS_BY_MATCH_ID, matchId)),
      get<unknown>(playersUrl(sport, matchId)),
      get<unknown>(
        withQuery(appendEncoded(GET_LIVE_SCORE, padMatchId(matchId)), {
          sport_id: sport === 'football' ? 2 : 1,
        }),
      ),
      getRequired<WalletBalance>(GET_WALLET),
    );
    if (!responses) {
      // Only this action goes out on failure; the wallet and the list of leagues stay as they are.
      dispatch({ type: t.GET_LEAGUES_INFO_FOR_A_MATCH, unableToFetch: true });
      return;
    }
    const [leaguesData, joinedLeagues, squadsData, playersData, score, wallet] = responses;
    dispatch({ type: t.GET_WALLET, walletBalance: mergeWallet(wallet) });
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
    // The leagues go out a second time by themselves, after the action that holds everything about
    // the match.
    dispatch({ type: t.GET_LEAGUES, leaguesData, matchId, sportType: sport });
  });

/**
 * Looks up a league by its code. With `quiet` a failure shows no toast, but the callback and the
 * store still learn of it.
 */
export const getLeagueByCode = (
  sport: string,
  leagueCode: string,
  /** Called with null if there is no such league, and with undefined if the request failed. */
  onLeague?: (league: League | null | undefined) => void,
  quiet = false,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const url = appendEncoded(getSportsEndpoint(GET_LEAGUE_BY_CODE, sport), leagueCode);
    const response = await get<League>(url);
    if (response.ok) {
      // The callback runs before the league is in the store, so it has to work with its argument.
      onLeague?.(response.data);
      dispatch({ type: t.GET_LEAGUE_BY_CODE, leagueData: response.data, unableToFetch: false });
      return;
    }
    if (response.failed) onLeague?.(isRefusal(response) ? null : undefined);
    dispatch({ type: t.GET_LEAGUE_BY_CODE, unableToFetch: true });
    if (quiet) return;
    const text = 'Unable to validate league code. Please try again.';
    dispatch(failureToast('Join League Failed', text, response.data));
  });
