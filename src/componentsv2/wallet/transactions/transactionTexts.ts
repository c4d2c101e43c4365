/*
 * Derives what the wallet shows for a transaction from its raw fields: label, amount, status, time
 * and icon. The functions keep no state and get the GST setting as an argument, so components can
 * call them while rendering. Some types are compared exactly and others with includes, because a
 * type may have a suffix, as in "Won (Super League)". Case matters for types: "withdrawal" and
 * "Withdrawal" take different paths.
 */
import dayjs from 'dayjs';

import { formatIndianCurrency } from '../../../core/format/currency';
import { sumRupees } from '../../../core/format/rupees';
import type { Transaction } from '../../../core/records/wallet';

export type Outcome = 'success' | 'failed' | 'pending';

export const outcomeColors: Record<Outcome, string> = {
  success: '#00CE22',
  failed: '#F96E6E',
  pending: '#E6E11C',
};

/** Returns undefined for types with other statuses, such as bonuses. */
export function transactionOutcome({
  transaction_status: status,
}: Transaction): Outcome | undefined {
  // Unlike the type, the status is compared without regard to case, so "FAILED" counts as failed.
  // A word such as "Sign-up" gives undefined.
  const word = status?.toLowerCase();
  return word === 'success' || word === 'failed' || word === 'pending' ? word : undefined;
}

/** True if tax was withheld from the withdrawal. */
export const isTaxed = ({ transaction_type: kind, tds_deducted: tax }: Transaction): boolean =>
  kind === 'Withdrawal' && !!tax;

const hasGst = (transaction: Transaction, showsGst: boolean): boolean =>
  showsGst && transaction.transaction_type === 'Deposited' && (transaction.gst_deducted ?? 0) > 0;

const isDailyReward = ({ additional_description: description }: Transaction): boolean =>
  !!description?.includes('Daily');

/**
 * The check for tax has to come before the last line, which would return the plain "Withdrawal". A
 * bonus with a status other than "Success" uses that status as its label: "Sign-up" becomes the
 * label, and transactionStatus then supplies the word "Bonus".
 */
export function transactionLabel(transaction: Transaction, showsGst: boolean): string {
  const kind = transaction.transaction_type ?? '';
  const description = transaction.additional_description ?? '';
  if (kind === 'Deposited') {
    if (!showsGst) return ' Wallet Deposit';
    return hasGst(transaction, showsGst) ? ' Deposit + GST' : kind;
  }
  if (kind === 'Bonus') {
    const status = transaction.transaction_status ?? '';
    return status === 'Success' ? 'Club Bonus' : status;
  }
  if (kind === 'Expired') return 'Bonus Expiry';
  if (kind.includes('PERQS_ADD')) return isDailyReward(transaction) ? description : 'Share & Earn';
  if (kind.includes('PERQS_REMOVE'))
    return isDailyReward(transaction) ? description : 'PERQ Redeem';
  if (kind.includes('TDS_deduction')) return 'TDS(Tax) Deduction';
  if (isTaxed(transaction)) return 'Withdrawal - TDS';
  return kind.includes('Aadhaar') ? 'Aadhaar Verified Reward' : kind;
}

/** Reads texts such as "JoinedContest (Super League - MI vs CSK)(2 x ₹49)". */
export function transactionEntry({ default_transaction_status: description }: Transaction) {
  // Takes the text from the first opening bracket to the next hyphen, here "Super League" after
  // trimming.
  const league = description?.match(/^[^(]*\(([^-]*)-/)?.[1]?.trim();
  // Skips to the second opening bracket and reads up to its closing one, here "2 x ₹49".
  const fees = description?.match(/^[^(]*\([^(]*\(([^)]*)\)/)?.[1];
  return league === undefined || fees === undefined ? undefined : { league, fees };
}

function getSign(transaction: Transaction): string {
  const { transaction_type: kind = '', gst_deducted: gst, amount } = transaction;
  // The GST has to be exactly 0. An undefined value fails the comparison, and such a deposit has
  // no sign.
  const isDeposited =
    kind === 'Deposited' && gst === 0 && transactionOutcome(transaction) === 'success';
  const isGain = ['Won', 'Refunded', 'PERQS_ADD'].some((word) => kind.includes(word));
  if (isDeposited || kind === 'Bonus' || isGain) return '+';

  const isSpent =
    kind === 'Expired' ||
    ['JoinedContest', 'PERQS_REMOVE', 'TDS_deduction'].some((word) => kind.includes(word)) ||
    (kind === 'withdrawal' && transaction.transaction_status !== 'Failed');
  // An amount of 0 has no sign, so that a free contest reads "₹0" and not "- ₹0".
  return isSpent && amount !== 0 ? '-' : '';
}

const rupees = (amount: number): string => formatIndianCurrency(amount, true);

/**
 * `parts` shows how the amount is calculated, in a small line above it. `isDetailed` is true for
 * the screen with a single transaction.
 */
export function transactionAmount(
  transaction: Transaction,
  { showsGst, isDetailed }: { showsGst: boolean; isDetailed: boolean },
): { text: string; parts?: string } {
  const { transaction_type: kind = '', amount, tds_deducted, gst_deducted } = transaction;
  // Tests for missing values only, since 0 is an amount that has to be shown.
  if (amount === undefined || amount === null) return { text: '' };

  // The amount of a withdrawal is what remains after tax, so the tax is added back: 700 with 300
  // withheld gives "₹1,000 - ₹300" in a list, and "(₹1000- ₹300)" above "₹700" in the details.
  if (isTaxed(transaction)) {
    const tax = tds_deducted ?? 0;
    const gross = sumRupees(amount, tax);
    return isDetailed
      ? { parts: `(₹${gross}- ₹${tax})`, text: rupees(amount) }
      : { text: `${rupees(gross)} - ${rupees(tax)}` };
  }
  if (kind === 'Withdrawal') return { text: rupees(amount) };
  // The amount of a deposit doesn't include the GST: 1000 with 280 gives "₹1,000 + ₹280" in a list
  // and a total of "₹1,280" in the details.
  if (hasGst(transaction, showsGst)) {
    const gst = gst_deducted ?? 0;
    return isDetailed
      ? { parts: `(₹${amount} + ₹${gst})`, text: rupees(sumRupees(amount, gst)) }
      : { text: `${rupees(amount)} + ${rupees(gst)}` };
  }
  const sign = getSign(transaction);
  const isGlimmo = /PERQS_(ADD|REMOVE)/.test(kind);
  // PERQS amounts have no currency and no space after the sign, as in "-1,200". For rupees,
  // trimStart removes the space that an empty sign leaves.
  const text = isGlimmo
    ? sign + formatIndianCurrency(amount)
    : `${sign} ${rupees(amount)}`.trimStart();
  const entry = kind.includes('JoinedContest') ? transactionEntry(transaction) : undefined;
  return entry ? { parts: `₹(${entry.fees})`, text } : { text };
}

export function transactionStatus(
  transaction: Transaction,
): { word: string; outcome: Outcome } | undefined {
  const { transaction_type: kind, transaction_status: status } = transaction;
  if (status && kind === 'TDS_deduction') return undefined;
  const outcome = transactionOutcome(transaction);
  if (outcome === 'success') return { word: 'Success', outcome };
  if (outcome === 'failed') return { word: 'Failed', outcome };
  // Reached by bonuses whose status is neither a success nor a failure. After it, an "Expired"
  // transaction has no status, and any other type counts as pending, even if its status is missing
  // or unknown.
  if (kind === 'Bonus') return { word: 'Bonus', outcome: 'success' };
  return kind === 'Expired' ? undefined : { word: 'Pending', outcome: 'pending' };
}

export function transactionTime({ updatedAt, updated_at }: Transaction): string {
  const time = updatedAt || updated_at;
  return time ? dayjs(time).format('hh:mm A, DD MMM YYYY') : '';
}

/**
 * hasDetails compares these with the type up to its first bracket, so "JoinedContest(2)" is
 * covered by "JoinedContest". A type that is not listed can be opened.
 */
const kindsWithoutDetails = [
  'JoinedContest',
  'Won',
  'Refunded',
  'Expired',
  'PERQS_ADD',
  'Bonus',
  'PERQS_REMOVE',
];

/** True if the transaction can be opened. The type may have a suffix in brackets. */
export const hasDetails = ({ transaction_type: kind = '' }: Transaction): boolean =>
  !kindsWithoutDetails.includes(kind.split('(')[0] ?? '');

export type TransactionIconName =
  | 'joined'
  | 'won'
  | 'refund'
  | 'redeem'
  | 'shareAndEarn'
  | 'tds'
  | 'bonus'
  | 'deposit'
  | 'withdrawal'
  | 'expired';

/**
 * Looked up with the exact type after the checks with includes have failed. A type that is not
 * found, such as "Aadhaar", gives undefined, and TransactionIcon leaves a space.
 */
const iconsByKind: Record<string, TransactionIconName | undefined> = {
  Bonus: 'bonus',
  Deposited: 'deposit',
  Withdrawal: 'withdrawal',
  Expired: 'expired',
};

export function transactionIcon(transaction: Transaction): TransactionIconName | undefined {
  const kind = transaction.transaction_type ?? '';
  if (kind.includes('JoinedContest')) return 'joined';
  if (kind.includes('Won')) return 'won';
  if (kind.includes('Refunded')) return 'refund';
  if (kind.includes('PERQS_ADD')) return isDailyReward(transaction) ? 'redeem' : 'shareAndEarn';
  if (kind.includes('PERQS_REMOVE')) return 'redeem';
  if (kind.includes('TDS_deduction')) return 'tds';
  return iconsByKind[kind];
}
