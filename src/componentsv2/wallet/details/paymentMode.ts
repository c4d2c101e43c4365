import { PAYMENT_MODE_LOGO } from '../../../core/constants';
import type { Transaction } from '../../../core/records/wallet';

/** Returns undefined for everything but deposits and withdrawals. */
export function paymentMode(transaction: Transaction): { name: string; logo: string } | undefined {
  const { transaction_type: kind, additional_description, payment_mode } = transaction;
  const mode =
    (kind === 'Deposited' && additional_description) || (kind === 'Withdrawal' && payment_mode);
  if (!mode) return undefined;
  const name = mode.toUpperCase();
  return { name, logo: PAYMENT_MODE_LOGO[name.replaceAll(' ', '_')] ?? PAYMENT_MODE_LOGO.BANK };
}
