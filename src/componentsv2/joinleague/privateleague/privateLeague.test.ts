/*
 * Checks the rules of the private league form as pure functions, without rendering a screen. The
 * helpers build forms from typed text through `toNumberField`, so the tables also cover rounding
 * and the difference between untouched and emptied fields. Many rows pair the error shown with
 * whether the button is enabled, because the two follow separate rules and may disagree.
 */
import { emptyBalance } from '../../../core/store/userReducer';
import {
  getBreakupChoices,
  formatBreakupShare,
  canCreate,
  buildLeagueRequest,
  getFeeError,
  isComplete,
  checkCashAllowed,
  getNameError,
  canSubmitName,
  canChooseMultipleEntry,
  canChooseBreakup,
  getLimitedPrizeText,
  getAmountToDeposit,
  toNumberField,
  emptyNumberField,
  getTeamsError,
  type PrivateLeagueForm,
} from './privateLeague';

/** With null, returns a field that the user has not typed into. */
const field = (text: string | null) => (text === null ? emptyNumberField : toNumberField(text));

/**
 * `more` is spread last, so it can replace any default, including `kind` and `teams`. `limited`
 * relies on this.
 */
const unlimited = (
  fee: string | null,
  more: Partial<PrivateLeagueForm> = {},
): PrivateLeagueForm => ({
  kind: 'UnLimited',
  fee: field(fee),
  teams: field(null),
  hasMultipleWinners: false,
  ...more,
});
/**
 * Passing `minimumEntries` also switches multiple winners on. Without it, the form has a single
 * winner.
 */
const limited = (
  fee: string,
  teams: string | null,
  minimumEntries?: number,
): PrivateLeagueForm => ({
  ...unlimited(fee, { kind: 'Limited', teams: field(teams), minimumEntries }),
  hasMultipleWinners: minimumEntries !== undefined,
});

// The third column is the state of the button. The 16-character name and the blank one have errors
// but keep the button enabled, while a special character or an empty string disables it.
test.each([
  ['My League 1', undefined, true],
  ['Team*', 'League name cannot have special characters', false],
  ['A league of 16 c', 'League name cannot be more than 15 characters', true],
  ['   ', 'League name cannot be empty', true],
  ['', 'League name cannot be empty', false],
])('the name %j gives the error %s', (name, error, isEnabled) => {
  expect(getNameError(name)).toBe(error);
  expect(canSubmitName(name)).toBe(isEnabled);
});

// The last two columns are the results for a direct build and for a store build. The store build
// asks for the state but not the age, and then for clearance by Aadhaar, which a restricted state
// prevents even if the status is "Verified".
test.each([
  ['with age and state', {}, 'allowed', 'aadhaar'],
  ['with a verified Aadhaar', { aadhar_status: 'Verified' }, 'allowed', 'allowed'],
  ['from a restricted state', { aadhar_status: 'Verified', state: 'AP' }, 'allowed', 'aadhaar'],
  ['without age', { aadhar_status: 'Verified', dob: '' }, 'profile', 'allowed'],
  ['without state', { state: '' }, 'profile', 'profile'],
])('a cash league needs the right checks for a user %s', (_, user, direct, fromStore) => {
  // `user` is spread last so that a row can blank or replace the default age and state.
  const payingUser = {
    userData: { dob: '1990-01-01', state: 'KA', ...user },
    restrictedStates: { restricted_states: ['AP'], image: '' },
  };
  expect(checkCashAllowed(payingUser, false)).toBe(direct);
  expect(checkCashAllowed(payingUser, true)).toBe(fromStore);
});

// "12.5" becomes "13", while "12," and "-" are not numbers and stay as typed. A lone space becomes
// an empty text.
test('a number field rounds numbers and keeps other text', () => {
  expect(['12.5', '07', '5.', '12,', '-', ' '].map((text) => toNumberField(text).text)).toEqual([
    '13',
    '7',
    '5',
    '12,',
    '-',
    '',
  ]);
});

// Both limits, 5 and 5750, are accepted. "12.5" has no error because it is already rounded to 13.
// "1-2" becomes NaN, which passes the range comparisons and is caught only by the check for whole
// numbers.
test.each([
  [null, 'Entry fee cannot be empty', false],
  ['', 'Entry fee cannot be empty', false],
  ['0', 'Entry fee cannot be empty', false],
  ['4', 'Entry fee should be greater than ₹ 5', false],
  ['5', undefined, true],
  ['12.5', undefined, true],
  ['5750', undefined, true],
  ['5751', 'Entry fee should be less than ₹ 5750', false],
  ['-7', 'Entry fee should be greater than ₹ 5', false],
  ['1-2', 'Entry fee should be whole numbers', false],
])('the fee %j gives the error %s', (fee, error, isEnabled) => {
  expect(getFeeError(unlimited(fee))).toBe(error);
  expect(canCreate(unlimited(fee))).toBe(isEnabled);
});

// An untouched field (null) shows no error, although the league cannot be created yet. For a fee
// of 2000, 11500 / 2000 allows 5 teams, so 6 gives an error but leaves the button enabled. From
// 3922 on, exactly 2 teams are required.
test.each<[PrivateLeagueForm, string | undefined, boolean]>([
  [limited('100', null), undefined, false],
  [limited('100', ''), 'Please enter a no.of teams', false],
  [limited('100', '', 6), 'Entries should be greater than 6 for multiple winners', false],
  [limited('100', '0'), 'No of teams should be from 2-100', false],
  [limited('100', '10'), undefined, true],
  [limited('100', '1-0'), 'Entry fee should be whole numbers', false],
  [limited('100', '101'), 'No of teams should be from 2-100', true],
  [limited('100', '5', 6), 'Entries should be greater than 6 for multiple winners', true],
  [limited('100', '7', 8), 'No of teams should be greater than minimum entries', true],
  [limited('2000', '6'), 'No of teams should be lesser', true],
  [limited('3922', '2'), undefined, true],
  [limited('3922', '3'), 'No of teams should be lesser', false],
])('the number of teams in %j gives the error %s', (form, error, isEnabled) => {
  expect(getTeamsError(form)).toBe(error);
  expect(canCreate(form)).toBe(isEnabled);
});

test('a form is complete only with all values', () => {
  expect([unlimited('100'), limited('100', '2')].every(isComplete)).toBe(true);
  // The last form fails because of its prize: 1 × 1 × 0.85 rounds down to 0, and a limited league
  // needs at least 1.
  expect([unlimited('0'), limited('', '2'), limited('1', '1')].some(isComplete)).toBe(false);
});

test('bonus cash cannot pay for a private league', () => {
  // Only 50 + 20 = 70 counts towards the fee; the bonus of 500 is left out.
  const wallet = { withdrawal_amount: 50, unutilized_amount: 20, bonus_amount: 500 };
  expect(getAmountToDeposit(field('100'), wallet)).toBe(30);
  // Just 4 rupees are missing here, yet the expected deposit is 25.
  expect(getAmountToDeposit(field('74'), wallet)).toBe(25);
  expect(getAmountToDeposit(field('70'), wallet)).toBe(0);
  expect(getAmountToDeposit(field(null), wallet)).toBe(0);
});

test('no deposit is needed before the balance is loaded', () => {
  // The balance is recognised by identity, so this must be the `emptyBalance` object itself and
  // not an equal copy.
  expect(getAmountToDeposit(field('100'), emptyBalance)).toBe(0);
});

const choices = {
  leagueName: 'Friends',
  matchId: 3,
  selectedSquad: 8,
  allowsMultipleEntry: true,
  isPublic: true,
};
/**
 * Expected in every request, whatever the kind of league. Each row adds only the fields that
 * depend on the form.
 */
const commonFields = {
  name: 'Friends',
  match_id: 3,
  multiple_squad_allowed: true,
  squad_id: 8,
  winning_criteria: 1,
  is_public: true,
};

// For unlimited leagues, `max_limit` is 11500 divided by the fee, rounded down: 100 gives 115 and
// 1900 gives 6. The limited league pays 10 × 100 × 0.85 = 850. Most rows pass a split id even with
// one winner, which shows that it is left out of the request then.
test.each<[string, PrivateLeagueForm, string | undefined, object]>([
  [
    '115 entries',
    unlimited('100'),
    '3',
    { entry_fee: 100, winning_amount: 'unlimited', max_limit: 115 },
  ],
  [
    '2 entries',
    unlimited('5750'),
    '3',
    { entry_fee: 5750, winning_amount: 'unlimited', max_limit: 2 },
  ],
  [
    'several winners',
    unlimited('100', { hasMultipleWinners: true }),
    '3',
    {
      entry_fee: 100,
      winning_amount: 'unlimited',
      max_limit: 115,
      is_multipleWinners: true,
      breakup_id: '3',
    },
  ],
  [
    'several winners and no split',
    unlimited('5', { hasMultipleWinners: true }),
    undefined,
    {
      entry_fee: 5,
      winning_amount: 'unlimited',
      max_limit: 2300,
      is_multipleWinners: true,
      breakup_id: false,
    },
  ],
  [
    'a fee too high for several winners',
    unlimited('1900', { hasMultipleWinners: true }),
    '3',
    { entry_fee: 1900, winning_amount: 'unlimited', max_limit: 6 },
  ],
  [
    'a limited number of teams',
    limited('100', '10'),
    '3',
    { entry_fee: 100, winning_amount: 850, max_limit: 10 },
  ],
])('the request is correct for a league with %s', (_, form, breakupId, expected) => {
  // `toEqual` fails on unexpected fields with a defined value, so a stray `breakup_id` would be
  // noticed.
  expect(buildLeagueRequest(form, { ...choices, breakupId })).toEqual({
    ...commonFields,
    ...expected,
  });
});

// Each pair holds the prize split first and multiple entry second. 200 teams at 100 give a prize
// of 17000, too high for a split. A fee of 5000 leaves room for two squads, which rules out
// multiple entry.
test('choices that the fee or the number of teams rules out are hidden', () => {
  const getChoices = (form: PrivateLeagueForm) => [
    canChooseBreakup(form),
    canChooseMultipleEntry(form),
  ];
  expect(getChoices(unlimited('100', { hasMultipleWinners: true }))).toEqual([true, false]);
  expect(getChoices(unlimited('1900', { hasMultipleWinners: true }))).toEqual([false, false]);
  expect(getChoices(limited('100', '10', 6))).toEqual([true, true]);
  expect(getChoices(limited('100', '200', 6))).toEqual([false, true]);
  expect(getChoices(limited('5000', '3'))).toEqual([false, false]);
});

test('three splits are offered, in rupees if the total is known', () => {
  // JavaScript lists integer-like keys in ascending order, so 3, 7 and 12 come first, however the
  // object was written.
  expect(getBreakupChoices({ 12: {}, 3: {}, 7: {}, 40: {} })).toEqual({
    Less: '3',
    Medium: '7',
    More: '12',
  });
  expect(getBreakupChoices(undefined)).toEqual({});
  const row = { from: 1, to: 1, percentage: 40 };
  // 40% of 10 × 100 is 400. Without a number of teams, or in an unlimited league, there is no
  // total and the percentage stays.
  expect(formatBreakupShare(limited('100', '10'), row)).toBe('₹400');
  expect(formatBreakupShare(limited('100', null), row)).toBe('40%');
  expect(formatBreakupShare(unlimited('100'), row)).toBe('40%');
});

// The prizes are 850, 17000 and 0. Above 9999 a dash replaces the amount.
test.each([
  ['100', '10', '₹ 850'],
  ['100', '200', '-'],
  ['100', '0', 'Free'],
])('a fee of %s and %s teams give the prize %s', (fee, teams, expected) => {
  expect(getLimitedPrizeText(limited(fee, teams))).toBe(expected);
});
