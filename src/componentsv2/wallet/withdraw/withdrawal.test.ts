import { bankRefusal, daysLocked, getDefaultAccountKind } from './withdrawal';

test('UPI is selected before a bank account, which must be active', () => {
  expect(getDefaultAccountKind({ beneId: 1 }, { beneId: 2, is_active: true })).toBe('upi');
  expect(getDefaultAccountKind({}, { beneId: 2, is_active: true })).toBe('bank');
  expect(getDefaultAccountKind({}, { beneId: 2, is_active: false })).toBeUndefined();
});

test.each([
  ['2026-01-01T00:00:00Z', 11],
  ['2025-12-21T00:00:00Z', 0],
  [undefined, 14],
])('an account linked at %s is locked for %i more days', (created_at, expected) => {
  expect(daysLocked({ created_at }, Date.parse('2026-01-04T12:00:00Z'))).toBe(expected);
});

test('only rejected bank accounts have a reason for the refusal', () => {
  const account = { is_active: false };
  expect(bankRefusal(account, { beneficiary_status: 'Rejected' })).toBeTruthy();
  expect(bankRefusal(account, { beneficiary_status: 'Hold' })).toBeUndefined();
});
