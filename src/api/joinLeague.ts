import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  CREATE_LEAGUE,
  JOIN_LEAGUE_MULTPLE_SQUAD,
  LEAGUE_OFFER,
  REJOIN_H2H_LEAGUE,
} from '../core/endpoints';
import { getSportsEndpoint } from '../core/matches/sports';
import type { Id } from '../core/records/id';
import type { League } from '../core/records/league';
import type { MatchStatus } from '../core/records/match';
import type { Action, Thunk } from '../core/store';
import { crashLog } from '../platform/crashLog';
import { device } from '../platform/device';
import type { Navigation } from '../shell/NavigationService';
import { dispatchAll } from './dispatchAll';
import { get, thunk, withQuery } from './http/request';
import { getJoinLeagueDetails, leaguesByMatchId } from './leagues';
import { enterLeague, enterNewLeague, type ShownPrice } from './payments/enterLeague';
import { canJoinNoMore, CANNOT_JOIN } from './payments/joinResponse';
import { creatingLeague, enteringLeague, oneAtATime } from './payments/moneyOperations';
import { SEE_MY_LEAGUES, showCreatedLeague, showJoinedLeague } from './payments/showJoinedLeague';
import { failureToast, successToast } from './toast';

export interface JoinLeagueBody {
  match_id: Id;
  squad_id: Id[];
  league_id: Id;
  promo_code_id?: Id;
}

export interface RejoinLeagueBody {
  match_id: Id;
  squad_id: Id;
  league_id: Id;
}

export interface CreateLeagueBody {
  name: string;
  match_id: Id;
  squad_id?: Id;
  entry_fee: number | string;
  winning_amount: number | 'unlimited';
  max_limit: number | 'unlimited';
  multiple_squad_allowed?: boolean;
  winning_criteria?: number;
  is_public?: boolean;
  is_multipleWinners?: boolean;
  /** Only with several winners: how they share the prize. */
  breakup_id?: Id | false;
}

export const createLeague = oneAtATime(
  (
    sport: string,
    body: CreateLeagueBody,
    navigation: Pick<Navigation, 'navigate'>,
    matchStatus?: MatchStatus,
  ): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const url = getSportsEndpoint(CREATE_LEAGUE, sport);
      const response = await enterNewLeague(url, body);
      if (!response.ok) {
        const text = 'Please try creating a league again.';
        dispatch(failureToast('League Creation Failed', text, response.data));
        return;
      }
      showCreatedLeague(dispatch, response.data, body, navigation, matchStatus);
    }),
  (_sport, { match_id }) => creatingLeague(match_id),
);

export const setJoinLeagueLoading = (value: boolean): Action => ({
  type: t.SET_JOIN_LEAGUE_LOADING,
  payload: { value },
});

/** `shownPrice` is the price that the user has read. The user never pays more. */
export const joinLeagueMultipleSquad = oneAtATime(
  (
    body: JoinLeagueBody,
    onJoined?: () => void,
    onLeagueClosed?: (league: League) => void,
    onRejoin?: (offered: true) => void,
    shownPrice?: ShownPrice,
  ): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      dispatch(setJoinLeagueLoading(true));
      const request = enterLeague(JOIN_LEAGUE_MULTPLE_SQUAD, body, body.squad_id, shownPrice);
      const response = await request.finally(() => dispatch(setJoinLeagueLoading(false)));

      if (!response.ok) {
        void dispatch(leaguesByMatchId(body.match_id));
        if (response.status === 409 && response.data?.is_rejoin) onRejoin?.(true);
        else {
          // The league may be fuller than shown, or the balance lower.
          void dispatch(getJoinLeagueDetails(body.league_id, undefined, true));
          dispatch(failureToast('Join League Failed', CANNOT_JOIN, response.data));
        }
        return;
      }
      const league = response.data;
      if (league.is_rejoin) {
        onRejoin?.(true);
        return;
      }

      callAllEvents('join_league_multiple_squad_success', false, {
        matchId: league.match_id,
        entryFee: league.entry_fee,
        leagueId: league.id,
      });
      device.vibrate(100);
      onJoined?.();
      if (canJoinNoMore(league)) onLeagueClosed?.(league);
      showJoinedLeague(dispatch, league);
    }),
  ({ league_id }) => enteringLeague(league_id),
);

export const rejoinH2HLeague = oneAtATime(
  (body: RejoinLeagueBody, onDone?: () => void, shownPrice?: ShownPrice): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const response = await enterNewLeague(REJOIN_H2H_LEAGUE, body, shownPrice);
      if (!response.ok) {
        void dispatch(leaguesByMatchId(body.match_id));
        onDone?.();
        dispatch(failureToast('League Joined Failed', CANNOT_JOIN, response.data));
        return;
      }
      onDone?.();
      const { match_id: matchId, league_type: leagueType } = response.data;
      if (matchId !== undefined) void dispatch(leaguesByMatchId(matchId, leagueType));
      dispatch(successToast('League Joined Successfully', SEE_MY_LEAGUES, response.data));
    }),
  ({ league_id }) => enteringLeague(league_id),
);

export const leagueOffer = (
  matchId: Id,
  onOffer: (offer: unknown) => void,
): Thunk<Promise<boolean>> =>
  thunk(async () => {
    const response = await get<unknown>(withQuery(LEAGUE_OFFER, { matchId }));
    if (response.ok) onOffer(response.data);
    else crashLog.recordError(new Error(`No league offer: ${response.status ?? 'no response'}`));
    return response.ok;
  });

export const showJoinLeague = (showJoin: boolean): Thunk =>
  dispatchAll({ type: t.SHOW_JOIN, showJoin });

export const hideJoinLeague = (): Thunk => showJoinLeague(false);
