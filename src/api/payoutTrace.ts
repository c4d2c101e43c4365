import { TRANSACTION_PAGINATION } from '../core/endpoints';
import type { Transaction } from '../core/records/wallet';
import type { Action, Dispatch } from '../core/store';
import { getList, withQuery, type ServerTexts } from './http/request';
import { tell, withdrawing } from './money';
import type { Trace } from './openPayments';
import { failureToast, successToast } from './toast';
import { unfinished } from './unfinished';

const WITHDRAWALS = { offset: 0, limit: 10, transaction_type: 'Withdrawal' };

export interface Payout extends Transaction, ServerTexts {
  transfer_status?: string;
  acknowledged?: boolean;
}

/** Why nothing was sent where the withdrawals cannot be read. */
export const PAYOUTS_MISSING = {
  message: 'No money was sent. Check your connection and try again.',
} satisfies ServerTexts;

/** Those that their banks still decide about, until the user has read the end. */
export const pendingPayouts = unfinished<{ id: string; since: number }>('pendingPayouts');

/** Tells how a payout stands, where its screen is gone. */
export function payoutNews({ transfer_status, acknowledged }: Payout): Action {
  if (acknowledged) return successToast('Withdraw Success', 'The money is in your bank account.');
  if (transfer_status === 'FAILED') {
    return failureToast('Withdraw failed', 'The money is still in your wallet.');
  }
  return successToast('Withdrawal in progress', 'Your bank is processing it.');
}

/** The screen that is open on it shows that the money has arrived, or a toast does, wherever the user is. */
export function showPaidOut(dispatch: Dispatch): void {
  if (!tell(withdrawing, 'paid')) dispatch(payoutNews({ acknowledged: true }));
}

/** The end of a payout that is pending is told when the user comes back after it. */
export async function keepPending({ transaction_id: id, transfer_status }: Payout): Promise<void> {
  if (transfer_status !== 'PENDING' || id === undefined) return;
  await pendingPayouts.keep({ id: String(id), since: Date.now() });
}

/** Finds a withdrawal, and how it stands. */
export const payoutTrace = (renew: () => Promise<unknown>): Trace<Payout> => ({
  renew,
  async read() {
    const answer = await getList<Transaction>(withQuery(TRANSACTION_PAGINATION, WITHDRAWALS));
    if (answer.failed) return answer;
    const data = answer.data.map((payout): Payout => {
      const transfer_status = payout.transaction_status?.toUpperCase();
      return { ...payout, transfer_status, acknowledged: transfer_status === 'SUCCESS' };
    });
    return { ...answer, data };
  },
  nameOf: ({ transaction_id }) => String(transaction_id),
});
