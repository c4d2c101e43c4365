/*
 * Requests leaderboards and the user's ranks, and passes them to the store or to a callback. The
 * list of leaderboards comes first; it then decides which top users are requested, at most one
 * request for each shown type, and those reach the store as separate actions. The rank for a
 * single match goes to its caller alone and leaves the store as it is.
 */
import * as t from '../core/actionTypes';
import { GET_EVENTS_LIST, GET_MY_SERIES_RANK, LEADER_BOARD_RANK } from '../core/endpoints';
import { sameId, type Id } from '../core/records/id';
import type { SeriesLeaderboard, SeriesRank, TopUserList } from '../core/records/user';
import type { Thunk } from '../core/store';
import {
  appendEncoded,
  get,
  getList,
  requestConfigs,
  thunk,
  withQuery,
  type ApiResponse,
} from './http/request';
import { failureToast, UNABLE_TO_PROCESS } from './toast';

/**
 * Loads the leaderboards of all series and their top users, or only those of one tournament. With
 * `isQuiet`, failures are not shown.
 */
export const getEventList = (eventRefId?: Id, isQuiet = false): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await getList<SeriesLeaderboard>(GET_EVENTS_LIST);
    if (!response.ok) {
      if (!isQuiet) dispatch(failureToast(...UNABLE_TO_PROCESS, response.data));
      return;
    }
    // For tournament 350 this keeps `event_weekly` boards whatever their `ref_id`, and `event`
    // boards whose id is 350. An id of 0 or '' counts as none and keeps the whole list.
    const leaderboards = eventRefId
      ? response.data.filter(
          ({ type, ref_id }) =>
            type === 'event_weekly' || (type === 'event' && sameId(ref_id, eventRefId)),
        )
      : response.data;
    dispatch({ type: t.LEADERBOARD_LIST, leaderBoardList: leaderboards });

    const shownTypes = eventRefId
      ? ['event_weekly', 'event', 'event_monthly']
      : ['weekly', 'event', 'monthly'];
    await Promise.all(
      shownTypes.map((shownType) => {
        // Of two `event` boards, the first is loaded. A type without a board, or whose board lacks
        // a `ref_id`, is skipped and does not hold up the others.
        const first = leaderboards.find(({ type }) => type === shownType);
        return first?.ref_id
          ? dispatch(getLeaderBoardList(first.ref_id, shownType, undefined, isQuiet))
          : Promise.resolve();
      }),
    );
  });

export const getLeaderBoardList = (
  refId: Id,
  type: string,
  onLoaded?: (response: ApiResponse<TopUserList>) => void,
  isQuiet = false,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await get<TopUserList>(
      withQuery(appendEncoded(`${GET_EVENTS_LIST}/`, refId), { type }),
    );
    if (!response.ok) {
      if (!isQuiet) dispatch(failureToast(...UNABLE_TO_PROCESS, response.data));
      return;
    }
    dispatch({ type: t.LEADERBOARD_TOP_USER_LIST, topUserList: response.data, ref_id: refId });
    // The caller hears of the response after it was dispatched, and hears nothing on failure.
    onLoaded?.(response);
  });

const bare = { config: requestConfigs.bare };

export const getSeriesLeaderboardRank = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await get<{ weekly?: SeriesRank }>(GET_MY_SERIES_RANK, bare);
    if (response.ok) dispatch({ type: t.GET_MY_SERIES_RANK, weeklyRank: response.data.weekly });
    return response.ok;
  });

const contentTypeOnly = { config: requestConfigs.contentTypeOnly };

export const leaderBoardCardRank = (
  matchId: Id,
  onResult: (ranks: unknown) => void,
): Thunk<Promise<boolean>> =>
  thunk(async () => {
    const url = withQuery(LEADER_BOARD_RANK, { match_id: matchId });
    const response = await get<{ data?: unknown }>(url, contentTypeOnly);
    // A body `{ data: [...] }` is unwrapped; one without `data` is passed on whole. Failure
    // arrives as the string 'failed', so the callback runs either way.
    onResult(response.ok ? (response.data.data ?? response.data) : 'failed');
    return response.ok;
  });
