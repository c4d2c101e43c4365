import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry, PromoCodeRule } from '../../../../core/records/offers';
import { getPromoCodeApplicable, getPromoCodeApplicableOnSheet } from './matchPromocode';

const league: League = { id: 7, league_type: 'pyramid', entry_fee: 50 };
const code = (data: PromoCodeRule, is_applied = true): PromoCodeEntry => ({
  is_applied,
  data: { nThSquad: [1], ...data },
});
const forFifty = { type: 'league_type_entry_fee', league_type: 'pyramid', entry_fee: 50 };

test('a card shows only an unused code for its match and league', () => {
  const offer = code({ match_id: 3, league_id: 7 }, false);
  expect(getPromoCodeApplicable(league, [offer], 3)).toBe(offer);
  // Links contain ids as strings.
  expect(getPromoCodeApplicable(league, [offer], '3')).toBe(offer);
  expect(getPromoCodeApplicable(league, [offer], 4)).toBe(false);
  expect(getPromoCodeApplicable({ ...league, id: 8 }, [offer], 3)).toBe(false);
  expect(getPromoCodeApplicable(league, undefined, 3)).toBe(false);
  // The squad that it covers has joined, or the code was used up.
  expect(getPromoCodeApplicable({ ...league, total_joined_squads: 1 }, [offer], 3)).toBe(false);
  const usedUp = { ...offer, redeemed_count: 1, redemption_count: 1 };
  expect(getPromoCodeApplicable(league, [usedUp], 3)).toBe(false);
});

test('on the info sheet, codes for a single league must be free', () => {
  const single = { type: 'league', league_id: 7, nThSquad: [9] };
  const free = code({ ...single, discount_type: 'free' });
  const codes = [code({ ...single, discount_type: 'discount' }), free];
  expect(getPromoCodeApplicableOnSheet(league, codes)).toBe(free);
  expect(getPromoCodeApplicableOnSheet(league, [code(forFifty, false)])).toBeDefined();
});
