import { TRANSACTION_PAGINATION } from '../../core/endpoints';
import type { Transaction } from '../../core/records/wallet';
import type { Action, Dispatch } from '../../core/store';
import { getList, withQuery, type ServerTexts } from '../http/request';
import { failureToast, successToast } from '../toast';
import { notifyScreens, withdrawing } from './moneyOperations';
import type { ResultList } from './pendingPayments';
import { createStoredList } from './storedList';

const WITHDRAWALS = { offset: 0, limit: 10, transaction_type: 'Withdrawal' };

export interface Payout extends Transaction, ServerTexts {
  transfer_status?: string;
  acknowledged?: boolean;
}

/** Shown if the withdrawals cannot be loaded before a new one: nothing is sent then. */
export const PAYOUTS_MISSING = {
  message: 'No money was sent. Check your connection and try again.',
} satisfies ServerTexts;

/** The latest withdrawals. */
export const payoutList: ResultList<Payout> = {
  async load() {
    const response = await getList<Transaction>(withQuery(TRANSACTION_PAGINATION, WITHDRAWALS));
    if (response.failed) return response;
    const data = response.data.map((payout): Payout => {
      const transfer_status = payout.transaction_status?.toUpperCase();
      return { ...payout, transfer_status, acknowledged: transfer_status === 'SUCCESS' };
    });
    return { ...response, data };
  },
  idOf: ({ transaction_id }) => String(transaction_id),
};

/**
 * The payouts that a bank is still processing. Each stays in the list until the user has read its
 * result.
 */
export const processingPayouts = createStoredList<{ id: string; since: number }>(
  'processingPayouts',
);

/**
 * Stores a payout if its bank is still processing it: the user reads the result on the next visit.
 */
export async function storeProcessingPayout({
  transaction_id: id,
  transfer_status,
}: Payout): Promise<void> {
  if (transfer_status !== 'PENDING' || id === undefined) return;
  await processingPayouts.save({ id: String(id), since: Date.now() });
}

/** The result of a payout, for users who have left the withdrawal screen. */
export function payoutToast({ transfer_status, acknowledged }: Payout): Action {
  if (acknowledged) return successToast('Withdraw Success', 'The money is in your bank account.');
  if (transfer_status === 'FAILED') {
    return failureToast('Withdraw failed', 'The money is still in your wallet.');
  }
  return successToast('Withdrawal in progress', 'Your bank is processing it.');
}

/** Shows that the money has arrived, on the withdrawal screen or else in a toast. */
export function showWithdrawalSuccess(dispatch: Dispatch): void {
  if (!notifyScreens(withdrawing, 'paid')) dispatch(payoutToast({ acknowledged: true }));
}
