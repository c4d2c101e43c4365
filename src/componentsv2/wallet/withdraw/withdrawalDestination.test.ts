import { withdrawalDestination } from './withdrawalDestination';

const declared = { dob: '2000-01-01', state: 'GA' };
const verified = { email_verified: true, pan_status: 'Verified' };

test.each([
  ['the profile is empty', {}, 'QuickCheck', 'KycAadhaar'],
  ['only the age and the state are known', declared, 'Kyc', 'KycAadhaar'],
  [
    'the bank account is verified, but not the Aadhaar',
    { ...declared, ...verified, beneficiary_status: 'Verified' },
    'Withdraw',
    'KycAadhaar',
  ],
  [
    'the Aadhaar is verified, but not the bank account',
    { ...declared, ...verified, aadhar_status: 'Verified' },
    'Kyc',
    'location',
  ],
  [
    'the Aadhaar was rejected',
    { ...declared, ...verified, aadhar_status: 'Rejected' },
    'Kyc',
    'KycAadhaar',
  ],
  [
    'all is verified, but the state is unknown',
    { ...verified, beneficiary_status: 'Verified' },
    'QuickCheck',
    'KycAadhaar',
  ],
])('if %s, a withdrawal opens the right screen in each build', (_what, user, direct, store) => {
  const wallet = { withdrawal_amount: 60, unutilized_amount: 40 };
  expect(withdrawalDestination(user, wallet, false)).toBe(direct);
  expect(withdrawalDestination(user, wallet, true)).toBe(store);
  expect(withdrawalDestination(user, { withdrawal_amount: 99 }, true)).toBe('Withdraw');
});
