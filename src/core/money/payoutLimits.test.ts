import { isInRange, payoutLimits } from './payoutLimits';

const wallet = (withdrawal_amount: number, unutilized_amount = 0) => ({
  withdrawal_amount,
  unutilized_amount,
});

test.each([
  ['less than the minimum', '99', false],
  ['the minimum', '100', true],
  ['the maximum', '9999', true],
  ['more than the maximum', '10000', false],
  ['an empty input', '', false],
])('%s is checked against the range', (_, amount, expected) => {
  expect(isInRange(amount, payoutLimits(wallet(20_000), {}))).toBe(expected);
});

test('the available amount includes unused deposits', () => {
  const limits = payoutLimits(wallet(100.5, 49.5), { minWithdraw: 50 });
  expect(limits).toEqual({ available: 150, min: 50, max: 150 });
  expect([isInRange('150', limits), isInRange('151', limits)]).toEqual([true, false]);
});
