import { TRANSACTION_PAGINATION } from '../core/endpoints';
import { transactionKey } from '../core/mergeTransactions';
import type { Transaction } from '../core/records/wallet';
import { getList, withQuery } from './http/request';

/**
 * How one of the latest transactions stands now. The servers only give them in pages; nothing where it is not in the
 * first, or nobody answers.
 */
export async function getTransaction(transaction: Transaction): Promise<Transaction | undefined> {
  const { transaction_type } = transaction;
  const page = { offset: 0, limit: 30, transaction_type };
  const response = await getList<Transaction>(withQuery(TRANSACTION_PAGINATION, page));
  const key = transactionKey(transaction);
  return response.failed ? undefined : response.data.find((row) => transactionKey(row) === key);
}
