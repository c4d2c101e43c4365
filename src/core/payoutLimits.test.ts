import { isInRange, payoutLimits } from './payoutLimits';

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
  expect(isInRange(amount, payoutLimits(wallet(20_000), {}))).toBe(expected);
});

test('nobody takes out more than he has, unspent deposits included', () => {
  const limits = payoutLimits(wallet(100.5, 49.5), { minWithdraw: 50 });
  expect(limits).toEqual({ available: 150, min: 50, max: 150 });
  expect([isInRange('150', limits), isInRange('151', limits)]).toEqual([true, false]);
});
