import { depositChoices, getDepositBonus } from './depositChoices';

const fixed = { deposit_amount: 1000, deposit_bonus: 1500 };
const range = { deposit_amount: 500, min_bonus: 50, max_bonus: 100 };

test.each([
  [[], [59, 100, 250, 500, 999, 1999]],
  [
    [fixed, range],
    [1000, 500, 59, 100, 250, 500],
  ],
  [
    [{ description: 'Any deposit' }, range],
    [500, 59, 100, 250, 500, 999],
  ],
  [Array(7).fill(range), Array(7).fill(500)],
])('with the offers %j, the user can choose %j', (offers, amounts) => {
  expect(depositChoices(offers).map(({ amount }) => amount)).toEqual(amounts);
});

test.each([
  ['1000', '1,500'],
  ['500', '50 - ₹100'],
  ['50', undefined],
])('a deposit of %s has the bonus %s', (amount, bonus) => {
  expect(getDepositBonus([fixed, range], amount)).toBe(bonus);
});
