import { MINIMUM_DEPOSIT } from '../../../core/format/rupees';
import { validationMessage } from '../../../core/validation/validationMessage';
import { applyKey } from '../keypad/applyKey';
import type { Key } from '../keypad/KeyGrid';

/** The digits as typed, or the number 0 until the user has typed something. */
export type DepositAmount = string | 0;

const AMOUNT_LIMIT = 100_000;
const MAX_TYPED_AMOUNT = 999_999;
const GST_RATE = 0.28;

/**
 * Rounds up to whole rupees and to the minimum deposit, since the user needs at least the suggested
 * amount.
 */
export const getInitialAmount = (suggested?: string | number): DepositAmount =>
  Number(suggested) ? String(Math.max(MINIMUM_DEPOSIT, Math.ceil(Number(suggested)))) : 0;

export function pressKey(amount: DepositAmount, key: Key): DepositAmount {
  const next = applyKey(amount || '', key, true);
  return next === undefined || Number(next) > MAX_TYPED_AMOUNT ? amount : next;
}

export const isPayable = (amount: DepositAmount): boolean =>
  Number(amount) >= MINIMUM_DEPOSIT && Number(amount) < AMOUNT_LIMIT;

export function getLimitError(amount: DepositAmount): string | undefined {
  if (amount === 0 || isPayable(amount)) return undefined;
  const { minError, maxError } = validationMessage.addMoney;
  return Number(amount) < MINIMUM_DEPOSIT ? minError : maxError;
}

/** In whole rupees. */
export const calculateGst = (amount: DepositAmount): number =>
  Math.round(GST_RATE * Number(amount));

/** The caption and the illustration, by minimum amount. */
const tiers = [
  { from: 35_000, caption: 'Ultra-Legend', pose: 6 },
  { from: 20_000, caption: 'Legend', pose: 5 },
  { from: 10_000, caption: 'High Roller', pose: 4 },
  { from: 1500, caption: 'Pro', pose: 3 },
  { from: 500, caption: 'Enthusiast', pose: 2 },
  { from: 200, caption: 'Casual', pose: 1 },
  { from: MINIMUM_DEPOSIT, caption: 'Rookie', pose: 1 },
] as const;

export const getDepositTier = (amount: DepositAmount) =>
  tiers.find(({ from }) => Number(amount) >= from) ?? { caption: 'Deposit', pose: 0 };
