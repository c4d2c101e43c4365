import { CHECK_REFERRAL_AMOUNT_STATUS } from '../core/endpoints';
import { get } from './http/request';

/** True if users currently earn more for inviting friends. Undefined if the request failed. */
export async function hasReferralOffer(): Promise<boolean | undefined> {
  const response = await get<{ referral_offer_active?: unknown }>(CHECK_REFERRAL_AMOUNT_STATUS);
  return response.ok ? !!response.data.referral_offer_active : undefined;
}
