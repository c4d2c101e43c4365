import { daysLocked, firstChoice } from './withdrawal';

test('the account that pays at once is chosen first, an unchecked bank never', () => {
  expect(firstChoice({ beneId: 1 }, { beneId: 2, is_active: true })).toBe('upi');
  expect(firstChoice({}, { beneId: 2, is_active: true })).toBe('bank');
  expect(firstChoice({}, { beneId: 2, is_active: false })).toBeUndefined();
});

test.each([
  ['2026-01-01T00:00:00Z', undefined, 11],
  ['2025-12-21T00:00:00Z', undefined, 0],
  ['2026-01-01T00:00:00Z', false, 0],
  [undefined, true, 14],
])(
  'an account linked at %s, verified: %s, stays for %i days',
  (created_at, is_active, expected) => {
    expect(daysLocked({ created_at, is_active }, Date.parse('2026-01-04T12:00:00Z'))).toBe(
      expected,
    );
  },
);
