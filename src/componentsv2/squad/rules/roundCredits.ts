/** Without the tiny errors that prices such as 8.7 leave behind: they would cost or give whole players. */
export const roundCredits = (sum: number): number => Math.round(sum * 100) / 100;
