import type { League } from '../../../core/records/league';
import type { PromoCodeRule } from '../../../core/records/offers';
import { getEntrySlots, getFreeEntryHint } from './freeEntry';

const league = (nthFreeSquads: number[], total_joined_squads = 1): League => ({
  entry_fee: 49,
  total_joined_squads,
  winning_amount_splitup: { multipleEntryAllowed: true, nthFreeSquads },
});

test.each([
  [[3, 5], 1, 'Need 1 more squad to get Free entry'],
  [[3, 5], 2, 'You got FREE Entry'],
  [[3, 5], 4, 'You got FREE Entry'],
  [[3, 5], 5, undefined],
  [[5, 3], 1, 'Need 3 more squads to get Free entry'],
  [[], 1, undefined],
  // The first squad was free, and has joined.
  [[1, 3], 0, 'Need 2 more squads to get Free entry'],
  [[1], 0, undefined],
])('with free squads %p and %i selected, the hint is %s', (free, entering, hint) => {
  expect(getFreeEntryHint(league(free), entering)).toBe(hint);
});

test.each<[PromoCodeRule, number, string | undefined]>([
  [{ nThSquad: [2, 3] }, 0, 'Need 1 more squad to get Free entry'],
  [{ nThSquad: [2, 3] }, 2, 'You got FREE Entry'],
  [{ nThSquad: [2, 3] }, 3, 'Need 1 more squad to get Free entry'],
  [{ squad_position: 'any' }, 1, 'You got FREE Entry'],
  [
    { nThSquad: [2], discount_type: 'discount', discount: 50 },
    1,
    'Need 3 more squads to get Free entry',
  ],
  // The squad with the discount has joined.
  [{ nThSquad: [1] }, 0, 'Need 4 more squads to get Free entry'],
])('with a promo code for %j and %i selected, the hint is %s', (rule, entering, hint) => {
  const code = { is_applied: true, data: { discount_type: 'free', ...rule } };
  expect(getFreeEntryHint(league([5]), entering, code)).toBe(hint);
});

test('slots show the prices of joined, selected and free squads', () => {
  const slots = getEntrySlots(league([4]), 1, {
    is_applied: true,
    data: { squad_position: 'any', discount_type: 'discount', discount: 20 },
  });
  const shown = slots.slice(0, 5).map(({ state, text, isUnlocked }) => [state, text, isUnlocked]);
  expect(shown).toEqual([
    ['joined', '₹49', true],
    ['entering', '-20%', true],
    ['later', '', false],
    ['offer', 'FREE', false],
    ['later', '', false],
  ]);
});

test('a code with an unknown discount does not promise a free squad', () => {
  const data: PromoCodeRule = { squad_position: 'any', discount_type: 'cashback' };
  const [, entering] = getEntrySlots(league([]), 1, { is_applied: true, data });
  expect(entering?.text).toBe('₹49');
});

test('squads beyond the limit of the league are not offered for free', () => {
  const code = { is_applied: true, data: { discount_type: 'free', nThSquad: [3] } };
  const limited = league([4], 2);
  limited.winning_amount_splitup!.multipleEntries = 2;
  expect(getFreeEntryHint(limited, 0, code)).toBeUndefined();
  expect(getEntrySlots(limited, 0, code).some(({ isDiscounted }) => isDiscounted)).toBe(false);
  limited.winning_amount_splitup!.multipleEntries = 4;
  expect(getFreeEntryHint(limited, 2)).toBe('You got FREE Entry');
  expect(getEntrySlots(limited, 0)[3]?.text).toBe('FREE');
});
