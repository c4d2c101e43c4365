import type { PromoCodeRule } from '../../../../core/records/offers';
import { offerLines } from './offerLines';
import { getLeagueDataByLeagueId, promoSaving } from './promoSaving';

test('the offers of a match in words', () => {
  const lines = offerLines({
    unique_nthFreeSquads_offers: { '0+1': 2, '2+1': 3, '50%': 1, surprise: 4 },
    bonus_offers_allowed: true,
  });
  expect(lines.map(({ chip, count, line }) => [chip, count, line])).toEqual([
    ['FREE ENTRY', 2, 'GET 2 entry FREE'],
    ['2+1', 3, 'GET 3 FREE entry on joining with 2 squad'],
    ['50% OFF', undefined, 'GET 50% off on league entry fee'],
    ['100% Bonus', undefined, 'Use 100% Bonus to join league'],
  ]);
});

test.each<[PromoCodeRule, number]>([
  [{ discount_type: 'free', nThSquad: [3, 4] }, 98],
  [{ discount_type: 'free' }, 49],
  [{ discount_type: 'discount', discount: 15 }, 7],
  [{}, 0],
])('%j saves ₹%d of a fee of ₹49', (data, saving) => {
  expect(promoSaving({ data }, { entry_fee: 49 })).toBe(saving);
});

test('a promo code finds its league in any list of the match', () => {
  const lists = { pyramid: [{ id: 4 }], battles: [{ id: 5, entry_fee: 20 }] };
  expect(getLeagueDataByLeagueId(lists, 5)).toBe(lists.battles[0]);
  expect(getLeagueDataByLeagueId(lists, '5')).toBe(lists.battles[0]);
  expect(getLeagueDataByLeagueId(undefined, 5)).toBeUndefined();
});
