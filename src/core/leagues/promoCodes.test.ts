import { getCurrentPromoCode, matchPromoCodes } from './promoCodes';

const league = { league_id: 7, league_type: 'pyramid', entry_fee: '50' };

test.each([
  [{ type: 'league', league_id: '7' }, true],
  [{ type: 'league', league_id: 8 }, false],
  [{ type: 'league_type', league_type: 'pyramid' }, true],
  [{ type: 'league_type_entry_fee', league_type: 'pyramid', entry_fee: 50 }, true],
  [{ type: 'league_type_entry_fee', league_type: 'pyramid', entry_fee: 49 }, false],
  [{ type: 'league_type_entry_fee', league_type: 'all_star', entry_fee: 50 }, false],
  [{ type: 'league_type_entry_fee_above', league_type: 'pyramid', entry_fee: 50 }, true],
  [{ type: 'league_type_entry_fee_above', league_type: 'pyramid', entry_fee: 51 }, false],
  [{ type: 'league_type_entry_fee_above', league_type: 'all_star', entry_fee: 50 }, false],
  [undefined, false],
])('a code with the rule %j applies to the league: %s', (data, fits) => {
  const { promoCodes } = matchPromoCodes([{ id: 1, data }], league);
  expect(promoCodes).toEqual([{ id: 1, data, is_applicable: fits }]);
});

test('the last applied code with uses left is in use', () => {
  const data = { type: 'league', league_id: 7 };
  const applied = { is_applied: true, data };
  const codes = [
    { id: 1, ...applied },
    { id: 2, ...applied, redeemed_count: 1, redemption_count: 2 },
    { id: 3, ...applied, redeemed_count: 2, redemption_count: 2 },
    { id: 4, data },
    { id: 5, is_applied: true },
  ];
  expect(matchPromoCodes(codes, league).appliedPromoCode).toBe(codes[1]);
  expect(matchPromoCodes(codes.slice(2), league).appliedPromoCode).toBeUndefined();
});

test('a late response for another league does not replace the code of a league', () => {
  const code = { id: 1, is_applied: true, data: { type: 'league_type', league_type: 'pyramid' } };
  const late = { promoCodes: [code], appliedPromoCode: { ...code, appliedTo: 8 } };
  expect(getCurrentPromoCode({ id: 7, league_type: 'pyramid' }, late)).toEqual(code);
  expect(getCurrentPromoCode({ id: 7, league_type: 'all_star' }, late)).toEqual({});
});

test('the code is unknown until the codes are loaded', () => {
  expect(getCurrentPromoCode({ id: 7 }, { appliedPromoCode: {} })).toBeUndefined();
  expect(getCurrentPromoCode({ id: 7 }, { appliedPromoCode: {}, promoCodes: [] })).toEqual({});
});
