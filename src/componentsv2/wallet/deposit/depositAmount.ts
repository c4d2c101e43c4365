import { MINIMUM_DEPOSIT } from '../../../core/rupees';
import { validationMessage } from '../../../core/validationMessage';
import type { Key } from '../keypad/KeyGrid';
import { nextText } from '../keypad/nextText';

/** Digits as typed. The number 0 stands for a field that nobody has touched. */
export type DepositAmount = string | 0;

const AMOUNT_LIMIT = 100_000;
const MAX_TYPED_AMOUNT = 999_999;
const GST_RATE = 0.28;

/**
 * What the screen is opened with. Only whole rupees can be paid, and no less than the least, while an
 * opener needs all of his amount.
 */
export const getInitialAmount = (suggested?: string | number): DepositAmount =>
  Number(suggested) ? String(Math.max(MINIMUM_DEPOSIT, Math.ceil(Number(suggested)))) : 0;

export function pressKey(amount: DepositAmount, key: Key): DepositAmount {
  const next = nextText(amount || '', key, true);
  return next === undefined || Number(next) > MAX_TYPED_AMOUNT ? amount : next;
}

export const isPayable = (amount: DepositAmount): boolean =>
  Number(amount) >= MINIMUM_DEPOSIT && Number(amount) < AMOUNT_LIMIT;

/** Why the amount cannot be paid in. */
export function getLimitError(amount: DepositAmount): string | undefined {
  if (amount === 0 || isPayable(amount)) return undefined;
  const { minError, maxError } = validationMessage.addMoney;
  return Number(amount) < MINIMUM_DEPOSIT ? minError : maxError;
}

/** The tax on top of a deposit, in whole rupees. */
export const gstOf = (amount: DepositAmount): number => Math.round(GST_RATE * Number(amount));

/** From which amount on, what it makes of the user, and which picture shows it. */
const tiers = [
  { from: 35_000, caption: 'Ultra-Legend', pose: 6 },
  { from: 20_000, caption: 'Legend', pose: 5 },
  { from: 10_000, caption: 'High Roller', pose: 4 },
  { from: 1500, caption: 'Pro', pose: 3 },
  { from: 500, caption: 'Enthusiast', pose: 2 },
  { from: 200, caption: 'Casual', pose: 1 },
  { from: MINIMUM_DEPOSIT, caption: 'Rookie', pose: 1 },
] as const;

export const tierOf = (amount: DepositAmount) =>
  tiers.find(({ from }) => Number(amount) >= from) ?? { caption: 'Deposit', pose: 0 };
