/*
 * Claims XP, daily check-ins and mission rewards, and loads the rewards and season missions into
 * the store. A claim of XP or of a mission's reward starts a reload once its request has ended,
 * with or without success, and is over only when that reload is. Missions can therefore be
 * requested by a screen and by a claim at the same time, so their answers are checked for
 * freshness before they are stored.
 */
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
import type { Thunk } from '../core/store';
import { getList, getRequired, post, requestConfigs, thunk, withQuery } from './http/request';
import { createStaleGuard } from './http/staleGuard';
import { claimingReward, oneAtATime } from './payments/moneyOperations';
import { getUserProfile } from './profile';

export const claimXp = (taskId: Id, userId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await post<{ xp?: number }>(CLAIM_XP, { task_id: taskId });
    // Even without a response, the XP may be claimed.
    const reload = dispatch(getUserProfile(userId));
    if (response.ok) {
      callAllEvents('claim_xp', userId, { xp: taskId });
      dispatch({
        type: t.TOGGLE_ERROR_MESSAGE,
        showToast: true,
        errorMessage: { type: 'xp', xp: response.data.xp },
      });
    }
    // Until then, the task still looks as if it could be claimed.
    await reload;
  });

export const dailyCheckinClaim = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await getRequired<DailyCheckinGameData>(DAILY_CHECKIN);
    if (!response.ok) return false;
    const game = response.data;
    // With check-in enabled, the count is stored one higher than the server sent it: 3 becomes 4,
    // and a missing count becomes 1. Otherwise the answer is stored as it came.
    const gameData = game.enable_checkin
      ? { ...game, checkins_completed: (game.checkins_completed ?? 0) + 1 }
      : game;
    dispatch({ type: t.DAILY_CHECKIN, gameData });
    return true;
  });

export const getRewards = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await getList<RewardEntry>(REWARDS);
    if (response.ok) dispatch({ type: t.REWARDS, getRewards: response.data });
    return response.ok;
  });

const contentTypeOnly = { config: requestConfigs.contentTypeOnly };

const missionStaleGuard = createStaleGuard();

export const seasonMissions = (userId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const isFresh = missionStaleGuard.begin();
    const url = withQuery(GET_SEASON_MISSIONS, { user_id: userId });
    const response = await getList<Season>(url, contentTypeOnly);
    // An answer that is no longer fresh is dropped, so that it cannot replace newer missions. The
    // result is still true then: it tells of the request, not of the store.
    if (response.ok && isFresh()) dispatch({ type: t.SEASON_MISSIONS, season: response.data });
    return response.ok;
  });

/**
 * The key is the mission alone. A second press, even during the reload, gets the promise of the
 * first call and sends no other POST.
 */
export const claimRewards = oneAtATime(
  (missionId: Id, userId: Id): Thunk<Promise<void>> =>
    thunk(async (dispatch) => {
      const url = withQuery(CLAIM_REWARDS, { user_id: userId, mission_id: missionId });
      const response = await post<unknown>(url, undefined, contentTypeOnly);
      const reload = dispatch(seasonMissions(userId));
      if (response.ok) dispatch({ type: t.CLAIM_REWARDS, claimed: response.data });
      // Until then, the mission still looks as if it could be claimed.
      await reload;
    }),
  (missionId) => claimingReward(missionId),
);
