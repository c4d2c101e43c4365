import { decoysOf } from './luckyCard';

test('the other cards show different amounts, random ones if the server sends none', () => {
  expect(decoysOf({ amount1: 20.4, amount2: 50 })).toEqual([20, 50]);
  // Two equal amounts would look suspicious.
  expect(decoysOf({ amount1: 100, amount2: 100 })).toEqual([100, 3]);
  expect(decoysOf({}, () => 0)).toEqual([11, 17]);
});
