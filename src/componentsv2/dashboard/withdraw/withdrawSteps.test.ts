import type { UserData } from '../../../core/records/user';
import { getButtonText, getNextScreen, shouldShowWithdrawProgress } from './withdrawSteps';

const verified: UserData = { aadhar_status: 'Verified', email_verified: true };

test.each<[UserData, string, string]>([
  [{ withdrawal_progress: {} }, '👉 VERIFY AADHAAR AND GET ₹5 🤑', 'KycAadhaar'],
  [{ withdrawal_progress: { aadhaar_verified: true } }, '👉 JOIN LEAGUE NOW', 'KycAadhaar'],
  [
    { ...verified, withdrawal_progress: { aadhaar_verified: true } },
    '👉 JOIN LEAGUE NOW',
    'Leagues',
  ],
  [
    {
      ...verified,
      withdrawal_progress: { aadhaar_verified: true, league_joined: true, amount: 9 },
    },
    '',
    'Kyc',
  ],
  [
    {
      ...verified,
      pan_status: 'Verified',
      withdrawal_progress: { aadhaar_verified: true, league_joined: true, amount: 10 },
    },
    'WITHDRAW NOW 👉 ',
    'Withdraw',
  ],
])('for %j, the button "%s" opens %s', (user, text, screen) => {
  expect(getButtonText(user.withdrawal_progress ?? {})).toBe(text);
  expect(getNextScreen(user)).toBe(screen);
});

test.each([
  [2, 10, false],
  [2.5, 10, true],
  [10, 100, false],
])(
  'with ₹%d earned and a minimum of ₹%d, the progress is shown: %s',
  (amount, minWithdraw, expected) => {
    const user: UserData = { withdrawal_progress: { amount }, minWithdraw };
    expect(shouldShowWithdrawProgress(user)).toBe(expected);
  },
);
