import type { PromoCodeEntry } from '../../../../core/records/offers';
import { getOfferLines } from './getOfferLines';
import { getOwnOffers } from './getOwnOffers';

test('offers become lines of text, without those that have an unknown label', () => {
  const lines = getOfferLines({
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

const league = { id: 5, entry_fee: 49, total_joined_squads: 2 };
const thirdSquadFree = { match_id: 7, league_id: '5', discount_type: 'free', nThSquad: [3] };
const discount = { ...thirdSquadFree, discount_type: 'discount', discount: 15 };
const usedUp = { redeemed_count: 1, redemption_count: 1 };

test.each<[string, PromoCodeEntry, number[]]>([
  ['two free squads', { data: { ...thirdSquadFree, nThSquad: [3, 4] } }, [98]],
  ['a discount', { data: discount }, [7]],
  ['any next squad', { data: { ...discount, squad_position: 'any', nThSquad: [] } }, [7]],
  ['a later squad', { data: { ...thirdSquadFree, nThSquad: [4] } }, [49]],
  ['a squad that has entered', { data: { ...thirdSquadFree, nThSquad: [1] } }, []],
  ['a squad that was used up', { data: thirdSquadFree, ...usedUp }, []],
  ['another match', { data: { ...thirdSquadFree, match_id: 8 } }, []],
  ['a league that is gone', { data: { ...thirdSquadFree, league_id: 6 } }, [0]],
])('a code for %s saves %s', (_, code, savings) => {
  const lists = { pyramid: [{ id: 4 }], battles: [league] };
  expect(getOwnOffers([code], lists, '7').map(({ saving }) => saving)).toEqual(savings);
});
