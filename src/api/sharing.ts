import * as t from '../core/actionTypes';
import {
  INFLUENCER_LEADERBOARD,
  INFLUENCER_POST,
  INFLUENCER_SHARE_ACTIONS,
  POST_INFLUENCER_MEME,
} from '../core/endpoints';
import { formatClockTime } from '../core/format/time';
import type { InfluencerPost, PerqLeaderboardEntry, ShareAction } from '../core/records/social';
import type { Thunk } from '../core/store';
import { asString } from '../core/validation/textChecks';
import { dispatchAll } from './dispatchAll';
import { loadFileIntoStore } from './hostedFiles/loadFileIntoStore';
import {
  get,
  post,
  requestConfigs,
  slowUpload,
  thunk,
  withQuery,
  type ServerTexts,
} from './http/request';
import { showRewardStoreRefusal, successToast, type RewardStoreRefusal } from './toast';

export const postInfluencerMeme = (image: string): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const body = { user_card_photo: [image] };
    const response = await post<ServerTexts, RewardStoreRefusal>(POST_INFLUENCER_MEME, body, {
      ...slowUpload,
      config: requestConfigs.bare,
    });
    showRewardStoreRefusal(dispatch, response);
    if (!response.ok) return;
    dispatch(successToast('Uploaded successfully! 🥳', asString(response.data?.message) || ''));
  });

const uncredentialed = { config: requestConfigs.uncredentialed };

export const getInfluencerLeaderBoard = (): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await get<{ leaderboardData?: PerqLeaderboardEntry[] }>(
      INFLUENCER_LEADERBOARD,
      uncredentialed,
    );
    if (response.ok) dispatch({ type: t.GET_INFLUENCER_LEADERBOARD, response: response.data });
    return response.ok;
  });

const bypassCache = (url: string): string => withQuery(url, { q: formatClockTime(new Date()) });

export const getInfluncersPost = (): Thunk<Promise<boolean>> =>
  loadFileIntoStore<{ posts?: InfluencerPost[] }>(bypassCache(INFLUENCER_POST), (response) => ({
    type: t.GET_INFLUENCER_POST,
    response,
  }));

export const getInfluncersShareActions = (): Thunk<Promise<boolean>> =>
  loadFileIntoStore<{ share_actions?: ShareAction[] }>(
    bypassCache(INFLUENCER_SHARE_ACTIONS),
    (response) => ({ type: t.GET_INFLUENCER_SHARE_ACTIONS, response }),
  );

export const copiedToaster = (code: string): Thunk =>
  dispatchAll(successToast('Copied! 🎫', `Code: ${code}`));
