import type { League } from '../records/league';
import type { PromoCodeEntry, PromoCodeRule } from '../records/offers';
import { entryFeeSplit, type EntryFeeSplit } from './entryFeeSplit';

const wallet = (bonus = 0, unutilized = 0, withdrawal = 0): League => ({
  wallet_bonus_amount: bonus,
  wallet_unutilized_amount: unutilized,
  wallet_withdrawal_amount: withdrawal,
  wallet_total_amount: bonus + unutilized + withdrawal,
});
const off = (discount: number, rule: PromoCodeRule = {}): PromoCodeEntry => ({
  is_applied: true,
  data: { nThSquad: [1], discount_type: 'discount', discount, ...rule },
});
const free = off(0, { discount_type: 'free' });
const next = off(20, { squad_position: 'any', nThSquad: [] });
const oneWithBonus = {
  total_bonus_joined_squads: 0,
  winning_amount_splitup: { squadsWithBonus: 1 },
};

type Shares = [fee: number, payable: EntryFeeSplit['entryFeeAfterDiscount'], ...shares: number[]];

test.each<[string, League, number, PromoCodeEntry | undefined, Shares]>([
  [
    'with the third squad free and bonus cash for one squad',
    {
      entry_fee: 49,
      total_bonus_joined_squads: 0,
      winning_amount_splitup: { nthFreeSquads: [3], squadsWithBonus: 1 },
      ...wallet(20, 50),
    },
    3,
    undefined,
    [147, 98, 20, 50, 28],
  ],
  [
    'with a code for the next squad',
    { entry_fee: 25, total_joined_squads: 2, winning_amount_splitup: { nthFreeSquads: [5] } },
    1,
    next,
    [25, 20, 0, 0, 20],
  ],
  [
    'with a code that is not applied',
    { entry_fee: 25 },
    1,
    { ...next, is_applied: false },
    [25, 25, 0, 0, 25],
  ],
  ['rounded up from less than half a rupee', { entry_fee: 7 }, 1, off(15), [7, 6, 0, 0, 6]],
  ['rounded up from more than half a rupee', { entry_fee: 99 }, 1, off(12.5), [99, 87, 0, 0, 87]],
  [
    'not rounded up because of floating-point noise',
    { entry_fee: 100 },
    1,
    off(57),
    [100, 43, 0, 0, 43],
  ],
  ['of a free league', { entry_fee: 0, ...wallet(50, 50) }, 1, undefined, [0, 0, 0, 0, 0]],
  [
    'with the next squad free',
    {
      entry_fee: 40,
      total_joined_squads: 1,
      winning_amount_splitup: { nthFreeSquads: [2] },
      ...wallet(50, 50),
    },
    1,
    undefined,
    [40, 'FREE', 0, 0, 0],
  ],
  [
    'with a code for a free entry',
    { entry_fee: 40, ...oneWithBonus, ...wallet(50) },
    1,
    free,
    [40, 'FREE', 0, 0, 0],
  ],
  [
    'with a code for a squad that is free anyway',
    { entry_fee: 40, winning_amount_splitup: { nthFreeSquads: [1] } },
    2,
    free,
    [80, 40, 0, 0, 40],
  ],
  [
    'with a code for other squads',
    { entry_fee: 40 },
    2,
    off(50, { nThSquad: [3] }),
    [80, 80, 0, 0, 80],
  ],
  [
    'of one squad if none is selected',
    { entry_fee: 40, ...wallet(0, 100) },
    0,
    undefined,
    [40, 40, 0, 40, 0],
  ],
  [
    'without bonus cash if the squads that may use it have joined',
    { entry_fee: 40, ...oneWithBonus, total_bonus_joined_squads: 1, ...wallet(100, 10) },
    1,
    undefined,
    [40, 40, 0, 10, 30],
  ],
  [
    'with more bonus cash than needed',
    { entry_fee: 50, ...oneWithBonus, ...wallet(100, 100) },
    1,
    off(50),
    [50, 25, 25, 0, 0],
  ],
  [
    'with balances in paise',
    { entry_fee: 98, ...wallet(0, 50.1, 50) },
    1,
    undefined,
    [98, 98, 0, 50.1, 47.9],
  ],
])('the entry fee %s', (_, league, selected, promocode, [entryFee, payable, ...shares]) => {
  const [bonus, unutilized, withdrawal] = shares;
  const split = { entryFee, bonus, unutilized, withdrawal, entryFeeAfterDiscount: payable };
  expect(entryFeeSplit(league, selected, promocode)).toEqual(split);
});
