/** Removes floating-point noise of prices such as 8.7: it could make a player unaffordable. */
export const roundCredits = (sum: number): number => Math.round(sum * 100) / 100;
