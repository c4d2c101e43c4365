/*
 * Checks how the amounts on the unpicked cards are rounded, kept apart and made up.
 */
import { getOtherCardAmounts } from './luckyCard';

test('the other cards show different amounts, random ones if the server sends none', () => {
  expect(getOtherCardAmounts({ amount1: 20.4, amount2: 50 })).toEqual([20, 50]);
  // Two equal amounts would look suspicious.
  expect(getOtherCardAmounts({ amount1: 100, amount2: 100 })).toEqual([100, 3]);
  // A random value of 0 picks the multiplier 0.3: 35 gives 10.5 and 55 gives 16.5, rounded to 11
  // and 17.
  expect(getOtherCardAmounts({}, () => 0)).toEqual([11, 17]);
});
