import type { DepositOffer } from '../../../../core/records/offers';
import type { BonusTree } from '../../../../core/records/user';

export const quickAmounts = [200, 500, 1000] as const;

/** Text as it is typed, or an amount that was chosen. */
export type Amount = string | number;

/** What the bonus for friends adds to a first deposit, where the user has had no other bonus. */
export function getCashTreeBonus(tree: BonusTree, amount: Amount): string | undefined {
  if (Number(tree.signup_bonus ?? 0) + Number(tree.referral_bonus ?? 0) !== 0) return undefined;
  const { offer_text: text = '', min_amount: least = 0 } =
    tree.cash_tree?.at(-1)?.bonus_offer ?? {};
  return Number(amount) > least ? text.replace('Get ', '') || undefined : undefined;
}

/** The offers that still hold, as rows of the form. */
export function getCurrentOffers(
  offers: readonly DepositOffer[],
  expiry: string | undefined,
  now: number,
): { id: number; description: string; range: string; amount?: number }[] {
  const lasts = (until?: string) => !!until && Date.parse(until) > now;
  const [first] = offers;
  if (!lasts(expiry) || !(first?.deposit_amount || first?.deposit_amount_max)) return [];
  return offers.flatMap((offer, id) => {
    const { type, description, deposit_amount: fixed, deposit_amount_max: most } = offer;
    if (type !== 'deposit_bonus' || !description || !lasts(offer.expiry)) return [];
    const range = most
      ? `On deposit between ₹${offer.deposit_amount_min}-₹${most}`
      : `On deposit of ₹${fixed}`;
    return { id, description, range, amount: most || fixed };
  });
}
