import { CHECK_REFERRAL_AMOUNT_STATUS } from '../core/endpoints';
import { get } from './http/request';

/** Whether friends are worth more just now; undefined where the server does not say. */
export async function hasReferralOffer(): Promise<boolean | undefined> {
  const response = await get<{ referral_offer_active?: unknown }>(CHECK_REFERRAL_AMOUNT_STATUS);
  return response.ok ? !!response.data.referral_offer_active : undefined;
}
