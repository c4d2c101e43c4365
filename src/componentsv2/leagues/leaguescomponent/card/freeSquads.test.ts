import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import { entryPrice, priceWithCode } from './entryPrice';
import { chipColor, freePromoLabel, freeSquadsLabel, groupFreeSquads } from './freeSquads';

test.each([
  [[9, 10], ['8+2']],
  [[3], ['2+1']],
  [[1], ['0+1']],
  [[0], ['-']],
  [
    [2, 3],
    ['1+1', '2+1'],
  ],
  [
    [6, 7, 8, 9, 10, 19, 20],
    ['5+5', '18+2'],
  ],
  [
    [5, 13, 14, 15],
    ['4+1', '12+3'],
  ],
  [
    [12, 14, 15],
    ['11+1', '13+2'],
  ],
  [
    [10, 19],
    ['9+1', '18+1'],
  ],
])('free squads %j are shown as %j', (positions, expected) => {
  expect(groupFreeSquads(positions).map(freeSquadsLabel)).toEqual(expected);
});

test('chips glow towards the end of their row', () => {
  expect([0, 1, 2, 3].map((index) => chipColor(index, 4))).toEqual([
    '#FF0000',
    '#F96E6E',
    '#FE3939',
    '#D80B0B',
  ]);
});

test.each([
  [[2, 3], '1+2'],
  [[3, 4, 5], '2+3'],
  [[3, 4], '2+2'],
  [[3], '2+1'],
  [[2], undefined],
])('a code for the free squads %j: %s', (positions, expected) => {
  expect(freePromoLabel(positions)).toBe(expected);
});

const off = (discount: number): PromoCodeEntry => ({
  data: { discount_type: 'discount', discount },
});
const free: PromoCodeEntry = { data: { discount_type: 'free' } };
const third = { total_joined_squads: 2, winning_amount_splitup: { nthFreeSquads: [3] } };

test.each<[League, PromoCodeEntry | undefined, string]>([
  [{ entry_fee: 49 }, undefined, '49'],
  [{ entry_fee: 49 }, off(10), '45 instead of 49'],
  [{ entry_fee: 10 }, off(1), '10'],
  [{ entry_fee: 1049 }, free, 'Free instead of 1,049'],
  [{ entry_fee: 49, ...third }, undefined, 'Free instead of 49'],
  [{ entry_fee: 49, ...third }, off(10), '45 instead of 49'],
  [{ entry_fee: 0 }, off(10), 'Free'],
])('the next squad in %j with %j pays %s', (league, code, expected) => {
  const { price, struck } = entryPrice(league, code);
  expect(struck ? `${price} instead of ${struck}` : price).toBe(expected);
});

test('a plain price is not grouped and knows no free squads', () => {
  expect(priceWithCode({ entry_fee: 1049, ...third })).toEqual({ price: '1049' });
});
