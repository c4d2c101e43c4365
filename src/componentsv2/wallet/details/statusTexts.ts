import type { Transaction } from '../../../core/records/wallet';
import { transactionOutcome, type Outcome } from '../transactions/transactionTexts';

export interface StatusTexts {
  title: string;
  tagline?: string;
  outcome: Outcome;
}

const taglines: Record<Outcome, string> = {
  success: 'Yayy! 🥳',
  failed: 'Oops! 😔',
  pending: 'Oh no! 😥',
};

function getSubject(kind: string): string {
  if (kind === 'Deposited') return 'Deposit';
  return /^withdrawal/i.test(kind) ? 'Withdrawal' : 'Transaction';
}

/** Returns undefined for types without a status, such as tax deductions. */
export function getStatusTexts(transaction: Transaction): StatusTexts | undefined {
  const kind = transaction.transaction_type ?? '';
  if (kind === 'TDS_deduction') return undefined;
  const outcome = transactionOutcome(transaction);
  if (!outcome) {
    return kind === 'Bonus' ? { title: 'Bonus Added Successful', outcome: 'success' } : undefined;
  }
  const titles: Record<Outcome, string> = {
    success: `${getSubject(kind)} Successful`,
    failed: `${getSubject(kind)} Failed`,
    pending: "It's Pending",
  };
  return { title: titles[outcome], tagline: taglines[outcome], outcome };
}
