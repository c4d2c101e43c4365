import { TRANSACTION_PAGINATION } from '../core/endpoints';
import { transactionKey } from '../core/money/mergeTransactions';
import type { Transaction } from '../core/records/wallet';
import { getList, withQuery } from './http/request';

/**
 * Loads the current state of a recent transaction. The servers only offer pages: undefined if it is
 * not on the first one, or the request failed.
 */
export async function getTransaction(transaction: Transaction): Promise<Transaction | undefined> {
  const { transaction_type } = transaction;
  const page = { offset: 0, limit: 30, transaction_type };
  const response = await getList<Transaction>(withQuery(TRANSACTION_PAGINATION, page));
  const key = transactionKey(transaction);
  return response.failed ? undefined : response.data.find((row) => transactionKey(row) === key);
}
