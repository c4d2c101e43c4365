import { GET_REDEEMED_OFFERS } from '../core/endpoints';
import type { RedeemedReward } from '../core/records/social';
import { getList, shapes } from './http/request';
import type { Trace } from './openPayments';
import { successToast, type StoreRefusal } from './toast';

export const bought = successToast(
  'Successfully Redeemed your reward',
  'Go to “Redeemed” page to know more about your reward.',
);

/** Why nothing was sent where the rewards cannot be read. */
export const REWARDS_MISSING = {
  err: 'No Glimmo was deducted. Check your connection and try again.',
} satisfies StoreRefusal;

/** Finds a reward that was bought: where its title is known, no other one that was bought meanwhile. */
export const rewardTrace = (
  renew: () => Promise<unknown>,
  title?: string,
): Trace<RedeemedReward> => ({
  renew,
  read: () => getList(GET_REDEEMED_OFFERS, { shape: shapes.uncredentialed }),
  nameOf: ({ id, claimed_at }) => `${id} ${claimed_at}`,
  isMeant: ({ data }) => !title || data?.title === title,
});
