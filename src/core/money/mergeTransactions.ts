import { uniqueBy } from '../lists';
import type { Transaction } from '../records/wallet';

/**
 * Removes duplicates, and keeps the latest version of each transaction. Pages overlap if a new
 * transaction was added since the last one. A withdrawal and its tax may have the same id.
 */
export const mergeTransactions = (rows: readonly Transaction[]): Transaction[] =>
  uniqueBy(rows, (row) => (row.transaction_id ? transactionKey(row) : row));

/** Transactions without an id are identified by their index. */
export const transactionKey = (
  { transaction_id: id, transaction_type: type }: Transaction,
  index?: number,
): string => `${id || index} ${type}`;
