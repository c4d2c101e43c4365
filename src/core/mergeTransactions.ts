import { uniqueBy } from './lists';
import type { Transaction } from './records/wallet';

/**
 * Every transaction once, as it was received last: pages overlap when something happens between them.
 * A withdrawal and its tax may share their id.
 */
export const mergeTransactions = (rows: readonly Transaction[]): Transaction[] =>
  uniqueBy(rows, (row) => (row.transaction_id ? transactionKey(row) : row));

/** In a list, one without an id is known by its place. */
export const transactionKey = (
  { transaction_id: id, transaction_type: type }: Transaction,
  index?: number,
): string => `${id || index} ${type}`;
