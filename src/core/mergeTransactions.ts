import type { Transaction } from './records/wallet';

/**
 * Every transaction once, as it was received last: pages overlap when something happens between them.
 * A withdrawal and its tax may share their id.
 */
export function mergeTransactions(rows: readonly Transaction[]): Transaction[] {
  const merged = new Map<unknown, Transaction>();
  rows.forEach((row) => merged.set(row.transaction_id ? transactionKey(row) : row, row));
  return [...merged.values()];
}

/** In a list, one without an id is known by its place. */
export const transactionKey = (
  { transaction_id: id, transaction_type: kind }: Transaction,
  place?: number,
): string => `${id || place} ${kind}`;
