import { daysLocked, firstChoice, isInRange, limitsOf } from './withdrawal';

const wallet = (withdrawal_amount: number, unutilized_amount = 0) => ({
  withdrawal_amount,
  unutilized_amount,
});

test.each([
  ['too little', '99', false],
  ['the least', '100', true],
  ['the most', '9999', true],
  ['more than at a time', '10000', false],
  ['nothing typed', '', false],
])('%s', (_, amount, expected) => {
  expect(isInRange(amount, limitsOf(wallet(20_000), {}))).toBe(expected);
});

test('nobody takes out more than he has, unspent deposits included', () => {
  const limits = limitsOf(wallet(100.5, 49.5), { minWithdraw: 50 });
  expect(limits).toEqual({ available: 150, min: 50, max: 150 });
  expect([isInRange('150', limits), isInRange('151', limits)]).toEqual([true, false]);
});

test('the account that pays at once is chosen first, an unchecked bank never', () => {
  expect(firstChoice({ beneId: 1 }, { beneId: 2, is_active: true })).toBe('upi');
  expect(firstChoice({}, { beneId: 2, is_active: true })).toBe('bank');
  expect(firstChoice({}, { beneId: 2, is_active: false })).toBeUndefined();
});

test.each([
  ['2026-01-01T00:00:00Z', 11],
  ['2025-12-21T00:00:00Z', 0],
  [undefined, 14],
])('an account linked at %s stays for %i days', (created_at, expected) => {
  expect(daysLocked({ created_at }, Date.parse('2026-01-04T12:00:00Z'))).toBe(expected);
});
