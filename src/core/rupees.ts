/** An amount without the rounding error of sums: 98.99999999999999 is 99. */
export const toPaise = (amount: number): number => Math.round(amount * 100) / 100;

/** What is missing of a price, in the whole rupees that can be paid in. */
export const shortfall = (price: number, available: number): number =>
  price > available ? Math.ceil(toPaise(price - available)) : 0;

/** Amounts added up; NaN when one of them is not known. */
export const addUp = (...amounts: (number | null | undefined)[]): number =>
  toPaise(amounts.reduce<number>((sum, amount) => sum + (amount ?? NaN), 0));
