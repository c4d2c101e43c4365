import type { Transaction } from '../../../core/records/wallet';
import { transactionOutcome } from '../transactions/transactionTexts';

const MINUTE = 60_000;
/** Banks may take 48 hours. */
const MAX_WITHDRAWAL_TIME = 2880 * MINUTE;

/**
 * Returns the text below "Contact Us". The user should wait until `deadline`, in ms of the server's
 * time.
 */
export function contactHint(
  transaction: Transaction,
  now: number,
): { text?: string; deadline?: number } {
  const { transaction_type: kind, createdAt } = transaction;
  const outcome = transactionOutcome(transaction);
  const isFinished = outcome === 'success' || outcome === 'failed';
  if (isFinished || kind?.toLowerCase() !== 'withdrawal') {
    return { text: 'In case you have an issue with this transaction' };
  }
  if (outcome !== 'pending') return { text: '🤞 We are here to help you!' };
  if (!createdAt) return {};
  const deadline = new Date(createdAt).getTime() + MAX_WITHDRAWAL_TIME;
  if (now - deadline >= MINUTE) return { text: 'We are here to help you!' };
  return { text: '🤞 We recommend you to wait for', deadline };
}
