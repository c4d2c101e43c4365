import * as t from '../core/actionTypes';
import { GET_EVENTS_LIST, GET_MY_SERIES_RANK, LEADER_BOARD_RANK } from '../core/endpoints';
import { sameId, type Id } from '../core/records/id';
import type { SeriesLeaderboard, SeriesRank, TopUserList } from '../core/records/user';
import type { Task } from '../core/store';
import { complete, get, getList, shapes, task, withQuery, type Answer } from './http/request';
import { failureToast, UNABLE } from './toast';

/**
 * The series leaderboards, or with a tournament's id that tournament's alone, and their top users. Whoever
 * asks again by himself does it quietly: the failure has been told.
 */
export const getEventList = (eventRefId?: Id, isQuiet = false): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await getList<SeriesLeaderboard>(GET_EVENTS_LIST);
    if (!answer.ok) {
      if (!isQuiet) dispatch(failureToast(...UNABLE, answer.data));
      return;
    }
    const kept = eventRefId
      ? answer.data.filter(
          ({ type, ref_id }) =>
            type === 'event_weekly' || (type === 'event' && sameId(ref_id, eventRefId)),
        )
      : answer.data;
    dispatch({ type: t.LEADERBOARD_LIST, leaderBoardList: kept });

    const shown = eventRefId
      ? ['event_weekly', 'event', 'event_monthly']
      : ['weekly', 'event', 'monthly'];
    await Promise.all(
      shown.map((wanted) => {
        const first = kept.find(({ type }) => type === wanted);
        return first?.ref_id
          ? dispatch(getLeaderBoardList(first.ref_id, wanted, undefined, isQuiet))
          : Promise.resolve();
      }),
    );
  });

export const getLeaderBoardList = (
  refId: Id,
  type: string,
  onLoaded?: (answer: Answer<TopUserList>) => void,
  isQuiet = false,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<TopUserList>(
      withQuery(complete(`${GET_EVENTS_LIST}/`, refId), { type }),
    );
    if (!answer.ok) {
      if (!isQuiet) dispatch(failureToast(...UNABLE, answer.data));
      return;
    }
    dispatch({ type: t.LEADERBOARD_TOP_USER_LIST, topUserList: answer.data, ref_id: refId });
    onLoaded?.(answer);
  });

const bare = { shape: shapes.bare };

export const getSeriesLeaderboardRank = (): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await get<{ weekly?: SeriesRank }>(GET_MY_SERIES_RANK, bare);
    if (answer.ok) dispatch({ type: t.GET_MY_SERIES_RANK, weeklyRank: answer.data.weekly });
    return answer.ok;
  });

const contentTypeOnly = { shape: shapes.contentTypeOnly };

export const leaderBoardCardRank = (
  matchId: Id,
  onResult: (ranks: unknown) => void,
): Task<Promise<boolean>> =>
  task(async () => {
    const address = withQuery(LEADER_BOARD_RANK, { match_id: matchId });
    const answer = await get<{ data?: unknown }>(address, contentTypeOnly);
    onResult(answer.ok ? (answer.data.data ?? answer.data) : 'failed');
    return answer.ok;
  });
