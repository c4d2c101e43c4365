import { entryFeeSplit } from '../../../core/leagues/entryFeeSplit';
import type { League } from '../../../core/records/league';
import type { UserData } from '../../../core/records/user';
import { getJoinButtonAction, getJoinButtonText, type JoinButtonAction } from './joinButton';

const wallet = (bonus = 0, unutilized = 0, withdrawal = 0): League => ({
  wallet_bonus_amount: bonus,
  wallet_unutilized_amount: unutilized,
  wallet_withdrawal_amount: withdrawal,
});
const bonusForOneSquad = {
  total_bonus_joined_squads: 0,
  winning_amount_splitup: { squadsWithBonus: 1 },
};

const userWith = (userData: UserData = {}) => ({
  userData: { dob: '1990-01-01', state: 'KA', ...userData },
  restrictedStates: { image: 0 as const, restricted_states: ['TL'] },
});

test.each<[string, League, UserData, string, JoinButtonAction, squads?: number]>([
  [
    'enough money',
    { entry_fee: 30, ...wallet(0, 10, 20) },
    {},
    'JOIN WITH ₹30',
    { outcome: 'join' },
  ],
  [
    'less than the minimum deposit missing',
    { entry_fee: 30, ...wallet(100, 10, 10) },
    {},
    'ADD ₹25 TO WALLET',
    { outcome: 'deposit', amount: 25 },
  ],
  [
    'more than the minimum deposit missing',
    { entry_fee: 60, ...wallet(0, 20) },
    {},
    'ADD ₹40 TO WALLET',
    { outcome: 'deposit', amount: 40 },
  ],
  [
    'a fraction of a rupee missing',
    { entry_fee: 60, ...wallet(0, 29.6) },
    {},
    'ADD ₹31 TO WALLET',
    { outcome: 'deposit', amount: 31 },
  ],
  [
    'bonus cash for a part of the fee',
    { entry_fee: 60, ...bonusForOneSquad, ...wallet(30, 30) },
    {},
    'JOIN WITH ₹60',
    { outcome: 'join' },
  ],
  [
    'more bonus cash than the league accepts',
    { entry_fee: 60, ...bonusForOneSquad, ...wallet(90, 15) },
    {},
    'ADD ₹45 TO WALLET',
    { outcome: 'deposit', amount: 45 },
    2,
  ],
  ['a free league', { entry_fee: 0 }, { dob: '', state: '' }, 'JOIN FOR FREE', { outcome: 'join' }],
  [
    'an unknown age and state',
    { entry_fee: 30, ...wallet(0, 30) },
    { dob: '', state: '' },
    'JOIN WITH ₹30',
    { outcome: 'profile' },
  ],
  [
    'only the age unknown',
    { entry_fee: 30, ...wallet(0, 30) },
    { dob: '' },
    'JOIN WITH ₹30',
    { outcome: 'join' },
  ],
  [
    'only the state unknown',
    { entry_fee: 30, ...wallet(0, 30) },
    { state: '' },
    'JOIN WITH ₹30',
    { outcome: 'join' },
  ],
])(
  'the join button shows and does the right thing with %s',
  (_, league, userData, text, expected, squads = 1) => {
    const split = entryFeeSplit(league, squads);
    expect(getJoinButtonText(league, split)).toBe(text);
    expect(getJoinButtonAction(league, split, userWith(userData), false)).toEqual(expected);
  },
);

test('the Play Store build requires the Aadhaar and an allowed state', () => {
  const league = { entry_fee: 30, ...wallet(0, 30) };
  const getOutcome = (userData: UserData) =>
    getJoinButtonAction(league, entryFeeSplit(league, 1), userWith(userData), true).outcome;
  expect(getOutcome({})).toBe('aadhaar');
  expect(getOutcome({ aadhar_status: 'Verified' })).toBe('join');
  expect(getOutcome({ aadhar_status: 'Verified', state: 'TL' })).toBe('aadhaar');
});
