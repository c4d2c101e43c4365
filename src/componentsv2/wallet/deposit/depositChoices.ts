import { formatIndianCurrency } from '../../../core/format/currency';
import type { DepositOffer } from '../../../core/records/offers';

const presets = [59, 100, 250, 500, 999, 1999];

export interface DepositChoice {
  amount: number;
  bonus?: number;
  minBonus?: number;
  maxBonus?: number;
}

/** Returns the amounts of the offers, and fixed amounts if there are fewer than six. */
export function depositChoices(offers: readonly DepositOffer[]): DepositChoice[] {
  const offered = offers.flatMap(({ deposit_amount: amount, deposit_bonus: bonus, ...range }) =>
    amount ? { amount, bonus, minBonus: range.min_bonus, maxBonus: range.max_bonus } : [],
  );
  const presetCount = Math.max(0, presets.length - offered.length);
  return [...offered, ...presets.slice(0, presetCount).map((amount) => ({ amount }))];
}

/** Returns the bonus for a deposit of this amount, as "50" or "50 - ₹100". */
export function getDepositBonus(
  offers: readonly DepositOffer[],
  amount: string | number,
): string | undefined {
  const offer = offers.find(({ deposit_amount }) => String(deposit_amount) === String(amount));
  if (!offer) return undefined;
  const { deposit_bonus: bonus, min_bonus: min = 0, max_bonus: max } = offer;
  if (bonus) return formatIndianCurrency(bonus);
  return max ? `${formatIndianCurrency(min)} - ${formatIndianCurrency(max, true)}` : undefined;
}
