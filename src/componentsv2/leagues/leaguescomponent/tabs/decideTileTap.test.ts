import { decideTileTap } from './decideTileTap';

const adult = { dob: '1990-01-01', state: 'KA', aadhar_status: 'Verified' };
const restricted = { ...adult, state: 'TN' };
const minor = { ...adult, dob: `${new Date().getFullYear() - 17}-01-01` };

test.each([
  [50, adult, false, 'info'],
  [50, { state: 'KA' }, false, 'profile'],
  [0, {}, false, 'info'],
  [50, restricted, false, 'info'],
  [50, adult, true, 'info'],
  [50, restricted, true, 'aadhaar'],
  [50, { ...adult, aadhar_status: null }, true, 'aadhaar'],
  [0, restricted, true, 'restrictedState'],
  [0, minor, true, 'restrictedState'],
  [0, { state: 'KA' }, true, 'restrictedState'],
])(
  'a tap on a league with a fee of %d by %j (Play Store build: %s) leads to %s',
  (entry_fee, userData, fromStore, outcome) => {
    const user = { userData, restrictedStates: { image: 0 as const, restricted_states: ['TN'] } };
    expect(decideTileTap({ entry_fee }, user, fromStore)).toBe(outcome);
  },
);
