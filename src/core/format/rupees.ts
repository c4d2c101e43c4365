/** Removes floating-point noise: 98.99999999999999 becomes 99. */
export const roundToPaise = (amount: number): number => Math.round(amount * 100) / 100;

/** The server refuses smaller deposits. */
export const MINIMUM_DEPOSIT = 25;

/** Returns the deposit that is needed to pay the price, in whole rupees. */
export const shortfall = (price: number, available: number): number =>
  price > available ? Math.max(MINIMUM_DEPOSIT, Math.ceil(roundToPaise(price - available))) : 0;

/** Returns NaN if an amount is unknown. */
export const sumRupees = (...amounts: (number | null | undefined)[]): number =>
  roundToPaise(amounts.reduce<number>((sum, amount) => sum + (amount ?? NaN), 0));
