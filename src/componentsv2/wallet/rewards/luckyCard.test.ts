import { decoysOf } from './luckyCard';

test('the cards that were not picked show what the server says, or something likely', () => {
  expect(decoysOf({ amount1: 20.4, amount2: 50 })).toEqual([20, 50]);
  // Two alike would look arranged.
  expect(decoysOf({ amount1: 100, amount2: 100 })).toEqual([100, 3]);
  expect(decoysOf({}, () => 0)).toEqual([11, 17]);
});
