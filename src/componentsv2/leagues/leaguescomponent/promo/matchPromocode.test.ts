import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry, PromoCodeRule } from '../../../../core/records/offers';
import {
  getPromocode,
  getPromoCodeApplicable,
  getPromoCodeApplicableOnSheet,
} from './matchPromocode';

const league: League = { id: 7, league_type: 'pyramid', entry_fee: 50 };
const code = (data: PromoCodeRule, is_applied = true): PromoCodeEntry => ({
  is_applied,
  data: { nThSquad: [1], ...data },
});
const forKind = { type: 'league_type', league_type: 'pyramid' };
const fromFifty = { ...forKind, type: 'league_type_entry_fee_above', entry_fee: 50 };
const forFifty = { ...forKind, type: 'league_type_entry_fee', entry_fee: 50 };

test.each<[string, PromoCodeEntry, League, boolean]>([
  ['its league', code({ type: 'league', league_id: '7' }), league, true],
  ['another league', code({ type: 'league', league_id: 8 }), league, false],
  ['its kind', code(forKind), league, true],
  ['a kind, of another match', code({ ...forKind, match_id: 3 }), league, true],
  ['its fee as text', code(forFifty), { ...league, entry_fee: 50 }, true],
  ['a higher fee', code(forFifty), { ...league, entry_fee: 75 }, false],
  ['fees from 50', code(fromFifty), { ...league, entry_fee: 75 }, true],
  ['fees from 50, below', code(fromFifty), { ...league, entry_fee: 49 }, false],
  ['an unknown rule', code({ type: 'sport' }), league, false],
  ['no rule', { is_applied: true }, league, false],
  ['no squad', code({ ...forKind, nThSquad: undefined }), league, false],
  ['a squad that is in', code(forKind), { ...league, total_joined_squads: 2 }, false],
  [
    'the third squad',
    code({ ...forKind, nThSquad: [3] }),
    { ...league, total_joined_squads: 2 },
    true,
  ],
  ['its kind, not applied', code(forKind, false), league, false],
  ['its league, not applied', code({ type: 'league', league_id: 7 }, false), league, false],
  [
    'its kind, used up',
    { ...code(forKind), redeemed_count: 2, redemption_count: 2 },
    league,
    false,
  ],
])('a code for %s', (_, entry, joining, fits) => {
  expect(getPromocode(joining, [entry])).toBe(fits ? entry : undefined);
});

test('the first that fits is taken', () => {
  const codes = [code({ ...forKind, nThSquad: [2] }), code(forKind), code(fromFifty)];
  expect(getPromocode(league, codes)).toBe(codes[1]);
  expect(getPromocode(league, undefined)).toBeUndefined();
});

test('the offer of a card is for exactly this match and league', () => {
  const offer = code({ match_id: 3, league_id: 7 }, false);
  expect(getPromoCodeApplicable(league, [offer], 3)).toBe(offer);
  // A link gives the match's id as a text.
  expect(getPromoCodeApplicable(league, [offer], '3')).toBe(offer);
  expect(getPromoCodeApplicable(league, [offer], 4)).toBe(false);
  expect(getPromoCodeApplicable({ ...league, id: 8 }, [offer], 3)).toBe(false);
  expect(getPromoCodeApplicable(league, undefined, 3)).toBe(false);
});

test("the offer of the league's own page asks for no squad, and of a single league for a free one", () => {
  const single = { type: 'league', league_id: 7, nThSquad: [9] };
  const free = code({ ...single, discount_type: 'free' });
  const codes = [code({ ...single, discount_type: 'discount' }), free];
  expect(getPromoCodeApplicableOnSheet(league, codes)).toBe(free);
  expect(getPromoCodeApplicableOnSheet(league, [code(forFifty, false)])).toBeDefined();
});
