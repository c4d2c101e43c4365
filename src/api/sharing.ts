import * as t from '../core/actionTypes';
import {
  INFLUENCER_LEADERBOARD,
  INFLUENCER_POST,
  INFLUENCER_SHARE_ACTIONS,
  POST_INFLUENCER_MEME,
} from '../core/endpoints';
import type { InfluencerPost, PerqLeaderboardEntry, ShareAction } from '../core/records/social';
import type { Task } from '../core/store';
import { textOf } from '../core/textChecks';
import { clockTime } from '../core/time';
import { get, post, shapes, slowUpload, task, withQuery, type ServerTexts } from './http/request';
import { send } from './send';
import { storeFile } from './storeFile';
import { storeRefused, successToast, type StoreRefusal } from './toast';

export const postInfluencerMeme = (image: string): Task<Promise<void>> =>
  task(async (dispatch) => {
    const body = { user_card_photo: [image] };
    const answer = await post<ServerTexts, StoreRefusal>(POST_INFLUENCER_MEME, body, {
      ...slowUpload,
      shape: shapes.bare,
    });
    storeRefused(dispatch, answer);
    if (!answer.ok) return;
    dispatch(successToast('Uploaded successfully! 🥳', textOf(answer.data?.message) || ''));
  });

const uncredentialed = { shape: shapes.uncredentialed };

export const getInfluencerLeaderBoard = (): Task<Promise<boolean>> =>
  task(async (dispatch) => {
    const answer = await get<{ leaderboardData?: PerqLeaderboardEntry[] }>(
      INFLUENCER_LEADERBOARD,
      uncredentialed,
    );
    if (answer.ok) dispatch({ type: t.GET_INFLUENCER_LEADERBOARD, response: answer.data });
    return answer.ok;
  });

const pastCaches = (address: string): string => withQuery(address, { q: clockTime(new Date()) });

export const getInfluncersPost = (): Task<Promise<boolean>> =>
  storeFile<{ posts?: InfluencerPost[] }>(pastCaches(INFLUENCER_POST), (response) => ({
    type: t.GET_INFLUENCER_POST,
    response,
  }));

export const getInfluncersShareActions = (): Task<Promise<boolean>> =>
  storeFile<{ share_actions?: ShareAction[] }>(
    pastCaches(INFLUENCER_SHARE_ACTIONS),
    (response) => ({ type: t.GET_INFLUENCER_SHARE_ACTIONS, response }),
  );

export const copiedToaster = (code: string): Task =>
  send(successToast('Copied! 🎫', `Code: ${code}`));
