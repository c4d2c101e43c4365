import { GET_REDEEMED_OFFERS } from '../../core/endpoints';
import type { RedeemedReward } from '../../core/records/social';
import { getList, requestConfigs } from '../http/request';
import { failureToast, successToast, type RewardStoreRefusal } from '../toast';
import type { ResultList } from './pendingPayments';

export const rewardBoughtToast = successToast(
  'Successfully Redeemed your reward',
  'Go to “Redeemed” page to know more about your reward.',
);

export const rewardNotBoughtToast = failureToast(
  'Reward not bought',
  'No Glimmo was deducted. You can try again.',
);

/** Shown if the user's rewards cannot be loaded before a purchase: nothing is sent then. */
export const REWARDS_MISSING = {
  err: 'No Glimmo was deducted. Check your connection and try again.',
} satisfies RewardStoreRefusal;

/** The rewards that the user has bought. */
export const rewardList: ResultList<RedeemedReward> = {
  load: () => getList(GET_REDEEMED_OFFERS, { config: requestConfigs.uncredentialed }),
  idOf: ({ id, claimed_at }) => `${id} ${claimed_at}`,
  // Several rewards can have the same title.
  canBeResult: ({ data, reward_cost }, { like: { title, reward_cost: cost } = {} }) =>
    (!title || data?.title === title) &&
    (cost === undefined || reward_cost === undefined || reward_cost === cost),
};
