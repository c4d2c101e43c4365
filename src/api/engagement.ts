import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import {
  CLAIM_XP,
  DAILY_CHECKIN,
  GET_REDEEM_PERQS_OFFERS,
  GET_REDEEMED_OFFERS,
  INFLUENCER_LEADERBOARD,
  INFLUENCER_POST,
  INFLUENCER_SHARE_ACTIONS,
  LEAGUE_PAGE_CONTEST_BANNER,
  POST_INFLUENCER_MEME,
  PURCHASE_REDEEM_PERQS_OFFER,
  REWARDS,
  USER_PROFILE,
} from '../core/endpoints';
import type { Id } from '../core/records/id';
import type {
  ContestBanner,
  DailyCheckinGameData,
  InfluencerPost,
  PerqLeaderboardEntry,
  RedeemedReward,
  RewardEntry,
  RewardOffer,
  ShareAction,
  SocialProfile,
} from '../core/records/social';
import { storeFlag } from '../core/storage';
import type { Action, Dispatch, Task } from '../core/store';
import { clockTime } from '../core/time';
import { outside } from './http/client';
import {
  complete,
  get,
  post,
  shapes,
  task,
  withQuery,
  type Answer,
  type ServerTexts,
} from './http/request';
import { looking, newIn, oneAtATime, outcome, paying, UNCLEAR } from './money';
import { send } from './send';
import { failureToast, successToast } from './toast';
import { getPerqsCoins } from './wallet';

const uncredentialed = { shape: shapes.uncredentialed };

export const getUserProfile = (userId?: Id, onLoaded?: () => void): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = userId ? complete(`${USER_PROFILE}/`, userId) : USER_PROFILE;
    const answer = await get<SocialProfile>(address);
    if (!answer.ok) return;
    onLoaded?.();
    dispatch({ type: t.USER_PROFILE, userProfile: answer.data });
    const isWaiting = (answer.data.tasks ?? []).some(
      ({ is_completed, xp_claimed }) => is_completed === true && xp_claimed === false,
    );
    storeFlag('unClaimedTaskXp', isWaiting);
  });

export const claimXp = (taskId: Id, userId: Id): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await post<{ xp?: number }>(CLAIM_XP, { task_id: taskId });
    if (!answer.ok) return;
    void dispatch(getUserProfile(userId));
    callAllEvents('claim_xp', userId, { xp: taskId });
    dispatch({
      type: t.TOGGLE_ERROR_MESSAGE,
      showToast: true,
      errorMessage: { type: 'xp', xp: answer.data.xp },
    });
  });

export const dailyCheckinClaim = (
  onGame: (game: DailyCheckinGameData) => void,
): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<DailyCheckinGameData>(DAILY_CHECKIN);
    if (!answer.ok) return;
    const game = answer.data;
    const gameData = game.enable_checkin
      ? { ...game, checkins_completed: (game.checkins_completed ?? 0) + 1 }
      : game;
    dispatch({ type: t.DAILY_CHECKIN, gameData });
    onGame(gameData);
  });

export const getRewards = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<RewardEntry[]>(REWARDS);
    if (answer.ok) dispatch({ type: t.REWARDS, getRewards: answer.data });
  });

export const getContestBannerData = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<ContestBanner>(LEAGUE_PAGE_CONTEST_BANNER);
    if (answer.ok) dispatch({ type: t.CONTEST_BANNER_DATA, data: answer.data });
  });

export const getRedeemPerqsOffers = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<RewardOffer[]>(GET_REDEEM_PERQS_OFFERS, uncredentialed);
    if (answer.ok) dispatch({ type: t.GET_REDEEM_PERQS_OFFERS, Offers: answer.data });
  });

export const getRedeemedOffers = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<RedeemedReward[]>(GET_REDEEMED_OFFERS, uncredentialed);
    if (answer.ok) dispatch({ type: t.GET_REDEEMED_OFFERS, Offers: answer.data });
  });

export interface DeliveryAddress {
  contactName: string;
  addressLine: string;
  state: string;
  city: string;
  pinCode: string;
  landmark?: string;
  contactNumber: string;
}

interface StoreRefusal extends ServerTexts {
  err?: string;
}

function storeRefused(dispatch: Dispatch, answer: Answer<unknown, StoreRefusal>): void {
  if (!answer.failed) return;
  const text = answer.data?.err || 'Please try again later';
  dispatch(failureToast('Something went wrong', text));
}

export const purchaseRedeemPerqsOffer = oneAtATime(
  (
    rewardId: Id,
    onDone: (bought: true) => void,
    address: DeliveryAddress | null = null,
  ): Task<Promise<void>> =>
    task(async (dispatch) => {
      const body = {
        reward_id: rewardId,
        ...(address && {
          contact_person_name: address.contactName,
          street: address.addressLine,
          state: address.state,
          city: address.city,
          pincode: address.pinCode,
          landmark: address.landmark,
          mobile_number: address.contactNumber,
        }),
      };
      const findReward = await newIn(
        () => get<RedeemedReward[]>(GET_REDEEMED_OFFERS, { ...looking, ...uncredentialed }),
        ({ id, claimed_at }) => `${id} ${claimed_at}`,
      );
      const answer = await outcome<object, StoreRefusal>(
        post(PURCHASE_REDEEM_PERQS_OFFER, body, { ...paying, ...uncredentialed }),
        async () => {
          await dispatch(getPerqsCoins());
          return findReward();
        },
        { err: UNCLEAR.message },
      );
      storeRefused(dispatch, answer);
      if (!answer.ok) return;
      const text = 'Go to “Redeemed” page to know more about your reward.';
      dispatch(successToast('Successfully Redeemed your reward', text));
      onDone(true);
    }),
);

export const postInfluencerMeme = (image: string): Task<Promise<void>> =>
  task(async (dispatch) => {
    const body = { user_card_photo: [image] };
    const answer = await post<ServerTexts, StoreRefusal>(POST_INFLUENCER_MEME, body, {
      shape: shapes.bare,
    });
    storeRefused(dispatch, answer);
    if (!answer.ok) return;
    dispatch(successToast('Uploaded successfully! 🥳', answer.data.message ?? ''));
  });

export const getInfluencerLeaderBoard = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await get<{ leaderboardData?: PerqLeaderboardEntry[] }>(
      INFLUENCER_LEADERBOARD,
      uncredentialed,
    );
    if (answer.ok) dispatch({ type: t.GET_INFLUENCER_LEADERBOARD, response: answer.data });
  });

/** A hosted file, asked for past the caches. */
const hosted = <T>(address: string, toAction: (file: T) => Action): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await outside
      .get<T>(withQuery(address, { q: clockTime(new Date()) }))
      .catch(() => undefined);
    if (answer?.status === 200) dispatch(toAction(answer.data));
  });

export const getInfluncersPost = (): Task<Promise<void>> =>
  hosted<{ posts?: InfluencerPost[] }>(INFLUENCER_POST, (response) => ({
    type: t.GET_INFLUENCER_POST,
    response,
  }));

export const getInfluncersShareActions = (): Task<Promise<void>> =>
  hosted<{ share_actions?: ShareAction[] }>(INFLUENCER_SHARE_ACTIONS, (response) => ({
    type: t.GET_INFLUENCER_SHARE_ACTIONS,
    response,
  }));

export const copiedToaster = (code: string): Task =>
  send(successToast('Copied! 🎫', `Code: ${code}`));

export const errorCashFree = (message?: { title?: string; description?: string }): Task =>
  send(
    failureToast(
      message?.title || 'Payment failed',
      message?.description || 'Something went wrong pls try again later!!',
    ),
  );

export const readAcademyTooltip = (): Task => send({ type: t.READ_ACADEMY_GUIDELINES });
