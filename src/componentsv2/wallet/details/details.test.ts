import type { Transaction } from '../../../core/records/wallet';
import { contactHint } from './contactHint';
import { paymentMode } from './paymentMode';
import { statusWords } from './statusWords';

const of = (transaction_type: string, transaction_status?: string): Transaction => ({
  transaction_type,
  transaction_status,
});

test.each([
  [of('Deposited', 'SUCCESS'), 'Deposit Successful', 'success'],
  [of('Withdrawal', 'Success'), 'Withdrawal Successful', 'success'],
  [of('Aadhaar Verified', 'success'), 'Transaction Successful', 'success'],
  [of('Deposited', 'failed'), 'Deposit Failed', 'failed'],
  [of('Withdrawal', 'failed'), 'Withdrawal Failed', 'failed'],
  [of('Withdrawal', 'pending'), "It's Pending", 'pending'],
  [of('Bonus', 'Sign-up'), 'Bonus Added Successful', 'success'],
  [of('TDS_deduction', 'success'), undefined, undefined],
  [of('Withdrawal', 'on hold'), undefined, undefined],
])('%j says "%s"', (transaction, title, look) => {
  expect(statusWords(transaction)?.title).toBe(title);
  expect(statusWords(transaction)?.look).toBe(look);
});

const hour = 3600_000;
const createdAt = '2026-12-01T10:00:00.000Z';
const asked = Date.parse(createdAt);
const issue = 'In case you have an issue with this transaction';
const wait = { text: '🤞 We recommend you to wait for', deadline: asked + 48 * hour };

test.each<[Transaction, number, ReturnType<typeof contactHint>]>([
  [of('Withdrawal', 'success'), 1, { text: issue }],
  [of('Deposited', 'pending'), 1, { text: issue }],
  [{ ...of('withdrawal', 'PENDING'), createdAt }, 1, wait],
  [{ ...of('Withdrawal', 'pending'), createdAt }, 48.01, wait],
  [{ ...of('Withdrawal', 'pending'), createdAt }, 49, { text: 'We are here to help you!' }],
  [of('Withdrawal', 'pending'), 1, {}],
  [of('Withdrawal', 'on hold'), 1, { text: '🤞 We are here to help you!' }],
])('help with %j after %d hours', (transaction, hours, hint) => {
  expect(contactHint(transaction, asked + hours * hour)).toEqual(hint);
});

test('the mode of payment has its picture, or that of a bank', () => {
  const deposit = (additional_description?: string) =>
    paymentMode({ ...of('Deposited'), additional_description });
  const withdrawal = paymentMode({ ...of('Withdrawal'), payment_mode: 'Bank transfer' });
  expect(withdrawal?.name).toBe('BANK TRANSFER');
  expect(deposit('AUTHORIZATION_FAILED')?.logo).toBe(withdrawal?.logo);
  expect(deposit('Credit card')?.logo).toBe(deposit('debit card')?.logo);
  expect(deposit('Credit card')?.logo).not.toBe(withdrawal?.logo);
  expect(deposit()).toBeUndefined();
  expect(paymentMode({ ...of('Won'), additional_description: 'UPI' })).toBeUndefined();
});
