import { withdrawalDestination } from './withdrawalDestination';

const declared = { dob: '2000-01-01', state: 'GA' };
const proved = { email_verified: true, pan_status: 'Verified' };

test.each([
  ['nothing is known of the user', {}, 'QuickCheck', 'KycAadhaar'],
  ['only age and state are known', declared, 'Kyc', 'KycAadhaar'],
  [
    'a bank account is proved, but no Aadhaar',
    { ...declared, ...proved, beneficiary_status: 'Verified' },
    'Withdraw',
    'KycAadhaar',
  ],
  [
    'Aadhaar is proved, but no bank account',
    { ...declared, ...proved, aadhar_status: 'Verified' },
    'Kyc',
    'location',
  ],
  [
    'Aadhaar was refused',
    { ...declared, ...proved, aadhar_status: 'Rejected' },
    'Kyc',
    'KycAadhaar',
  ],
  [
    'all is proved, but no state declared',
    { ...proved, beneficiary_status: 'Verified' },
    'QuickCheck',
    'KycAadhaar',
  ],
])('where a withdrawal leads when %s', (_what, user, direct, store) => {
  const wallet = { withdrawal_amount: 60, unutilized_amount: 40 };
  expect(withdrawalDestination(user, wallet, false)).toBe(direct);
  expect(withdrawalDestination(user, wallet, true)).toBe(store);
  expect(withdrawalDestination(user, { withdrawal_amount: 99 }, true)).toBe('Withdraw');
});
