/*
 * Supplies the quick amounts and works out which bonus text and deposit offers apply. The
 * functions keep no state, and the caller passes in the current time.
 */
import type { DepositOffer } from '../../../../core/records/offers';
import type { BonusTree } from '../../../../core/records/user';

export const quickAmounts = [200, 500, 1000] as const;

/** A string if typed, a number if selected. */
export type Amount = string | number;

/** Returns the cash tree bonus, such as "10%". Only users without other bonuses get it. */
export function getCashTreeBonus(tree: BonusTree, amount: Amount): string | undefined {
  if (Number(tree.signup_bonus ?? 0) + Number(tree.referral_bonus ?? 0) !== 0) return undefined;
  // Only the last entry of the cash tree counts. With "Get 10%" and a minimum of 100, an amount of
  // 150 gives "10%", but exactly 100 gives undefined.
  const { offer_text: text = '', min_amount: minAmount = 0 } =
    tree.cash_tree?.at(-1)?.bonus_offer ?? {};
  return Number(amount) > minAmount ? text.replace('Get ', '') || undefined : undefined;
}

export function getCurrentOffers(
  offers: readonly DepositOffer[],
  expiry: string | undefined,
  now: number,
): { id: number; description: string; range: string; amount?: number }[] {
  // A missing or unreadable date counts as expired, since comparing NaN gives false.
  const isUnexpired = (expiryDate?: string) => !!expiryDate && Date.parse(expiryDate) > now;
  const [first] = offers;
  if (!isUnexpired(expiry) || !(first?.deposit_amount || first?.deposit_amount_max)) return [];
  // `id` is the position in the unfiltered list, so skipped offers leave gaps.
  return offers.flatMap((offer, id) => {
    const { type, description, deposit_amount: exactAmount, deposit_amount_max: maxAmount } = offer;
    if (type !== 'deposit_bonus' || !description || !isUnexpired(offer.expiry)) return [];
    const range = maxAmount
      ? `On deposit between ₹${offer.deposit_amount_min}-₹${maxAmount}`
      : `On deposit of ₹${exactAmount}`;
    return { id, description, range, amount: maxAmount || exactAmount };
  });
}
