import { TRANSACTION_PAGINATION } from '../core/endpoints';
import type { Transaction } from '../core/records/wallet';
import { getList, withQuery } from './http/request';
import { looking, newIn } from './lostAnswers';

const WITHDRAWALS = { offset: 0, limit: 10, transaction_type: 'Withdrawal' };

/**
 * The way to look for a withdrawal whose answer got lost, once the balances have been loaded anew; none
 * when the withdrawals cannot be read. One that failed has given its money back and counts as none.
 */
export async function nextPayout(reloadWallet: () => Promise<void>) {
  const findPayout = await newIn(
    () => getList<Transaction>(withQuery(TRANSACTION_PAGINATION, WITHDRAWALS), looking),
    ({ transaction_id }) => transaction_id,
  );
  if (!findPayout) return undefined;
  return async () => {
    await reloadWallet();
    const payout = await findPayout();
    return payout?.transaction_status?.toLowerCase() === 'failed' ? null : payout;
  };
}
