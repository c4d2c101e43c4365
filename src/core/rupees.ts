/** An amount without the rounding error of sums: 98.99999999999999 is 99. */
export const roundToPaise = (amount: number): number => Math.round(amount * 100) / 100;

/** Smaller deposits are refused. */
export const MINIMUM_DEPOSIT = 25;

/** The deposit that the user needs to pay a price: whole rupees, and no less than the minimum. */
export const shortfall = (price: number, available: number): number =>
  price > available ? Math.max(MINIMUM_DEPOSIT, Math.ceil(roundToPaise(price - available))) : 0;

/** Amounts added up; NaN when one of them is not known. */
export const sumRupees = (...amounts: (number | null | undefined)[]): number =>
  roundToPaise(amounts.reduce<number>((sum, amount) => sum + (amount ?? NaN), 0));
