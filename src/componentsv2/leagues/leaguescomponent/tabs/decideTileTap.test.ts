import { decideTileTap } from './decideTileTap';

const grown = { dob: '1990-01-01', state: 'KA', aadhar_status: 'Verified' };
const abroad = { ...grown, state: 'TN' };
const young = { ...grown, dob: `${new Date().getFullYear() - 17}-01-01` };

test.each([
  [50, grown, false, 'info'],
  [50, { state: 'KA' }, false, 'profile'],
  [0, {}, false, 'info'],
  [50, abroad, false, 'info'],
  [50, grown, true, 'info'],
  [50, abroad, true, 'aadhaar'],
  [50, { ...grown, aadhar_status: null }, true, 'aadhaar'],
  [0, abroad, true, 'refused'],
  [0, young, true, 'refused'],
  [0, { state: 'KA' }, true, 'refused'],
])('a fee of %d, %j, from the store: %s', (entry_fee, userData, fromStore, outcome) => {
  const player = { userData, restrictedStates: { image: 0 as const, restricted_states: ['TN'] } };
  expect(decideTileTap({ entry_fee }, player, fromStore)).toBe(outcome);
});
