import type { Transaction } from '../../../core/records/wallet';
import { contactHint } from './contactHint';
import { paymentMode } from './paymentMode';
import { getStatusTexts } from './statusTexts';

const create = (transaction_type: string, transaction_status?: string): Transaction => ({
  transaction_type,
  transaction_status,
});

test.each([
  [create('Deposited', 'SUCCESS'), 'Deposit Successful', 'success'],
  [create('Withdrawal', 'Success'), 'Withdrawal Successful', 'success'],
  [create('Aadhaar Verified', 'success'), 'Transaction Successful', 'success'],
  [create('Deposited', 'failed'), 'Deposit Failed', 'failed'],
  [create('Withdrawal', 'failed'), 'Withdrawal Failed', 'failed'],
  [create('Withdrawal', 'pending'), "It's Pending", 'pending'],
  [create('Bonus', 'Sign-up'), 'Bonus Added Successful', 'success'],
  [create('TDS_deduction', 'success'), undefined, undefined],
  [create('Withdrawal', 'on hold'), undefined, undefined],
])('%j has the title "%s"', (transaction, title, outcome) => {
  expect(getStatusTexts(transaction)?.title).toBe(title);
  expect(getStatusTexts(transaction)?.outcome).toBe(outcome);
});

const hour = 3600_000;
const createdAt = '2026-12-01T10:00:00.000Z';
const createdTime = Date.parse(createdAt);
const issue = 'In case you have an issue with this transaction';
const wait = { text: '🤞 We recommend you to wait for', deadline: createdTime + 48 * hour };

test.each<[Transaction, number, ReturnType<typeof contactHint>]>([
  [create('Withdrawal', 'success'), 1, { text: issue }],
  [create('Deposited', 'pending'), 1, { text: issue }],
  [{ ...create('withdrawal', 'PENDING'), createdAt }, 1, wait],
  [{ ...create('Withdrawal', 'pending'), createdAt }, 48.01, wait],
  [{ ...create('Withdrawal', 'pending'), createdAt }, 49, { text: 'We are here to help you!' }],
  [create('Withdrawal', 'pending'), 1, {}],
  [create('Withdrawal', 'on hold'), 1, { text: '🤞 We are here to help you!' }],
])('for %j after %d hours, the contact hint is %j', (transaction, hours, hint) => {
  expect(contactHint(transaction, createdTime + hours * hour)).toEqual(hint);
});

test('a payment mode has its own logo, or the logo of a bank', () => {
  const deposit = (additional_description?: string) =>
    paymentMode({ ...create('Deposited'), additional_description });
  const withdrawal = paymentMode({
    ...create('Withdrawal'),
    payment_mode: 'Bank transfer',
  });
  expect(withdrawal?.name).toBe('BANK TRANSFER');
  expect(deposit('AUTHORIZATION_FAILED')?.logo).toBe(withdrawal?.logo);
  expect(deposit('Credit card')?.logo).toBe(deposit('debit card')?.logo);
  expect(deposit('Credit card')?.logo).not.toBe(withdrawal?.logo);
  expect(deposit()).toBeUndefined();
  expect(paymentMode({ ...create('Won'), additional_description: 'UPI' })).toBeUndefined();
});
