import {
  breakupChoices,
  breakupShare,
  canCreate,
  createLeagueRequest,
  feeError,
  fieldsToFill,
  limitedPrizeText,
  missingForFee,
  roundEntry,
  teamsError,
  type NumberField,
  type PrivateLeagueForm,
} from './privateLeague';

/** A field as it is after so much was typed; `null` is one that nobody has touched. */
const field = (text: string | null): NumberField =>
  text === null
    ? { value: '', isBlank: false }
    : { value: roundEntry(text), isBlank: !text.trim() };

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
const limited = (
  fee: string,
  teams: string | null,
  minimumEntries?: number,
): PrivateLeagueForm => ({
  ...unlimited(fee, { kind: 'Limited', teams: field(teams), minimumEntries }),
  hasMultipleWinners: minimumEntries !== undefined,
});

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
])('a fee of %j: %s', (fee, error, isEnabled) => {
  expect(feeError(unlimited(fee))).toBe(error);
  expect(canCreate(unlimited(fee))).toBe(isEnabled);
});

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
])('teams of %j: %s', (form, error, isEnabled) => {
  expect(teamsError(form)).toBe(error);
  expect(canCreate(form)).toBe(isEnabled);
});

test('nothing is sent while a value is missing', () => {
  expect(fieldsToFill(unlimited('100'))).toEqual([]);
  expect(fieldsToFill(unlimited('0'))).toEqual(['fee']);
  expect(fieldsToFill(limited('', '0'))).toEqual(['fee', 'teams']);
  expect(fieldsToFill(limited('1', '1'))).toEqual(['teams']);
  expect(fieldsToFill(limited('100', '2'))).toEqual([]);
});

test('bonus cash does not pay for a private league', () => {
  const wallet = { withdrawal_amount: 50, unutilized_amount: 20, bonus_amount: 500 };
  expect(missingForFee(field('100'), wallet)).toBe(30);
  expect(missingForFee(field('70'), wallet)).toBe(0);
  expect(missingForFee(field(null), wallet)).toBe(0);
});

const choices = {
  leagueName: 'Friends',
  matchId: 3,
  selectedSquad: 8,
  allowsMultipleEntry: true,
  isPublic: true,
};
const common = {
  name: 'Friends',
  match_id: 3,
  multiple_squad_allowed: true,
  squad_id: 8,
  winning_criteria: 1,
  is_public: true,
};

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
    'a fee for one winner',
    unlimited('1900', { hasMultipleWinners: true }),
    '3',
    { entry_fee: 1900, winning_amount: 'unlimited', max_limit: 6 },
  ],
  ['a limit', limited('100', '10'), '3', { entry_fee: 100, winning_amount: 850, max_limit: 10 }],
])('a new league with %s', (_, form, breakupId, expected) => {
  expect(createLeagueRequest(form, { ...choices, breakupId })).toEqual({ ...common, ...expected });
});

test('the first three splits are offered, and told in rupees once the total is known', () => {
  expect(breakupChoices({ 12: {}, 3: {}, 7: {}, 40: {} })).toEqual({
    Less: '3',
    Medium: '7',
    More: '12',
  });
  expect(breakupChoices(undefined)).toEqual({});
  const row = { from: 1, to: 1, percentage: 40 };
  expect(breakupShare(limited('100', '10'), row)).toBe('₹400');
  expect(breakupShare(limited('100', null), row)).toBe('40%');
  expect(breakupShare(unlimited('100'), row)).toBe('40%');
});

test.each([
  ['100', '10', '₹ 850'],
  ['100', '200', '-'],
  ['100', '0', 'Free'],
])('fee %s and %s teams win %s', (fee, teams, expected) => {
  expect(limitedPrizeText(limited(fee, teams))).toBe(expected);
});
