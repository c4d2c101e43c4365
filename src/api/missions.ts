import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  CLAIM_REWARDS,
  CLAIM_XP,
  DAILY_CHECKIN,
  GET_SEASON_MISSIONS,
  REWARDS,
} from '../core/endpoints';
import type { Id } from '../core/records/id';
import type { DailyCheckinGameData, RewardEntry } from '../core/records/social';
import type { Season } from '../core/records/user';
import type { Task } from '../core/store';
import { getList, getRecord, post, shapes, task, withQuery } from './http/request';
import { claimingReward, oneAtATime } from './money';
import { news } from './news';
import { getUserProfile } from './profile';

export const claimXp = (taskId: Id, userId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post<{ xp?: number }>(CLAIM_XP, { task_id: taskId });
    // Also without an answer it may have been claimed.
    const reload = dispatch(getUserProfile(userId));
    if (answer.ok) {
      callAllEvents('claim_xp', userId, { xp: taskId });
      dispatch({
        type: t.TOGGLE_ERROR_MESSAGE,
        showToast: true,
        errorMessage: { type: 'xp', xp: answer.data.xp },
      });
    }
    // Until then the task still looks as if it could be claimed.
    await reload;
  });

export const dailyCheckinClaim = (): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await getRecord<DailyCheckinGameData>(DAILY_CHECKIN);
    if (!answer.ok) return false;
    const game = answer.data;
    const gameData = game.enable_checkin
      ? { ...game, checkins_completed: (game.checkins_completed ?? 0) + 1 }
      : game;
    dispatch({ type: t.DAILY_CHECKIN, gameData });
    return true;
  });

export const getRewards = (): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await getList<RewardEntry>(REWARDS);
    if (answer.ok) dispatch({ type: t.REWARDS, getRewards: answer.data });
    return answer.ok;
  });

const contentTypeOnly = { shape: shapes.contentTypeOnly };

const missionNews = news();

export const seasonMissions = (userId: Id): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const isNews = missionNews.ask();
    const address = withQuery(GET_SEASON_MISSIONS, { user_id: userId });
    const answer = await getList<Season>(address, contentTypeOnly);
    if (answer.ok && isNews()) dispatch({ type: t.SEASON_MISSIONS, season: answer.data });
    return answer.ok;
  });

export const claimRewards = oneAtATime(
  (missionId: Id, userId: Id): Task<Promise<void>> =>
    task(async (dispatch) => {
      const address = withQuery(CLAIM_REWARDS, { user_id: userId, mission_id: missionId });
      const answer = await post<unknown>(address, undefined, contentTypeOnly);
      const reload = dispatch(seasonMissions(userId));
      if (answer.ok) dispatch({ type: t.CLAIM_REWARDS, claimed: answer.data });
      // Until then the mission still looks as if it could be claimed.
      await reload;
    }),
  (missionId) => claimingReward(missionId),
);
