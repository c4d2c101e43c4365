import type { WinnersBreakupRow } from '../../src/core/records/league';

export interface PrizeRow extends WinnersBreakupRow {
  from: number;
  to: number;
}

/** The part of the entry fees that is paid out as prizes. */
export const payoutShare = 0.85;

/** The last rank of each group of equal prizes. */
const bands = [1, 2, 3, 5, 10, 25, 50, 100, 250, 500, 1000, 2500, 5000, 10000];

interface Share {
  from: number;
  to: number;
  each: number;
}

/**
 * Splits a total among the winners, in multiples of `unit`. Better ranks get more. The first rank
 * gets the remainder, so that the prizes add up to the total.
 */
function divide(total: number, winners: number, unit: number): Share[] {
  const shares: (Share & { weight: number })[] = [];
  for (let from = 1; from <= winners; from = shares.at(-1)!.to + 1) {
    const to = Math.min(winners, bands.find((last) => last >= from) ?? winners);
    shares.push({ from, to, each: 0, weight: 1 / Math.sqrt(from * to) ** 0.8 });
  }
  const weights = shares.reduce((sum, { from, to, weight }) => sum + weight * (to - from + 1), 0);
  let left = Math.round(total / unit);
  for (const share of shares.slice(1)) {
    const units = Math.floor((total / unit) * (share.weight / weights));
    left -= units * (share.to - share.from + 1);
    share.each = units * unit;
  }
  shares[0]!.each = left * unit;
  return shares.map(({ from, to, each }) => ({ from, to, each }));
}

/** In whole rupees. */
export const prizeRows = (amount: number, winners: number): PrizeRow[] =>
  divide(amount, winners, 1).map(({ from, to, each }) => ({ from, to, payout: each }));

/** For leagues whose prizes grow with the number of squads. In percent of all entry fees. */
export const percentageRows = (winners: number): PrizeRow[] =>
  divide(payoutShare * 100, winners, 0.1).map(({ from, to, each }) => ({
    from,
    to,
    percentage: Math.round(each * 10) / 10,
  }));

/** Scales the prizes to a new total. */
export function adjustRows(rows: readonly PrizeRow[], total: number): PrizeRow[] {
  const planned = rows.reduce((sum, { from, to, payout = 0 }) => sum + payout * (to - from + 1), 0);
  let left = total;
  const adjusted = rows.map((row) => ({
    ...row,
    adjusted_payout: Math.floor(((row.payout ?? 0) * total) / planned),
  }));
  for (const { from, to, adjusted_payout } of adjusted.slice(1)) {
    left -= adjusted_payout * (to - from + 1);
  }
  return adjusted.map((row, index) => (index === 0 ? { ...row, adjusted_payout: left } : row));
}
