import { TRANSACTION_PAGINATION } from '../core/endpoints';
import type { Transaction } from '../core/records/wallet';
import { getList, withQuery, type ServerTexts } from './http/request';
import { newIn } from './lostAnswers';

const WITHDRAWALS = { offset: 0, limit: 10, transaction_type: 'Withdrawal' };

/** Why nothing was sent where there is no way to look. */
export const PAYOUTS_MISSING = {
  message: 'Your withdrawals could not be loaded, and nothing was paid out. Please try again.',
} satisfies ServerTexts;

/**
 * The way to look for a withdrawal whose answer got lost, once the balances have been loaded anew; none
 * when the withdrawals cannot be read. One that failed has given its money back and counts as none.
 */
export async function nextPayout(reloadWallet: () => Promise<void>) {
  const findPayout = await newIn(
    () => getList<Transaction>(withQuery(TRANSACTION_PAGINATION, WITHDRAWALS)),
    ({ transaction_id }) => transaction_id,
  );
  if (!findPayout) return undefined;
  return async () => {
    await reloadWallet();
    const payout = await findPayout();
    return payout?.transaction_status?.toLowerCase() === 'failed' ? null : payout;
  };
}
