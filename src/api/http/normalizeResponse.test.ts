/*
 * Runs `normalizeResponse` on one small response per row and compares the result with the expected
 * form. Records are changed in place, so input and expectation are separate literals in each row.
 */
import { normalizeResponse } from './normalizeResponse';

// `toStrictEqual` tells a key that holds undefined from a missing key, which `toEqual` would not;
// the rows about null depend on this. List items take the name of their list: in `squad`, '7'
// becomes 7, while the 19 digits of the other id exceed the largest exact integer,
// 9007199254740991, and stay a string.
test.each<[string, unknown, unknown]>([
  [
    'null becomes undefined, and its key stays',
    { leagues: null, name: 'A' },
    { leagues: undefined, name: 'A' },
  ],
  ['an empty object instead of a list becomes undefined', { codes: {} }, { codes: undefined }],
  [
    'null stays in fields where it has a meaning',
    { extraWinningsPercentage: null },
    { extraWinningsPercentage: null },
  ],
  [
    'an empty object stays in fields where it has a meaning',
    { winning_amount_splitup: {}, innings2: {} },
    { winning_amount_splitup: {}, innings2: undefined },
  ],
  ['null is removed from lists', [null, { id: null }], [{ id: undefined }]],
  ['an empty object is removed from a list of lists', [[{ id: 7 }], {}], [[{ id: 7 }]]],
  [
    'amounts become numbers, but not ids and texts',
    { event_player_credit: '8.5', id: '7', economy: '7.50' },
    { event_player_credit: 8.5, id: '7', economy: '7.50' },
  ],
  [
    'the items of a list of counts become numbers',
    { nthFreeSquads: ['2', '4'] },
    { nthFreeSquads: [2, 4] },
  ],
  [
    'flags sent as 1 and 0 become booleans, but not counts',
    { is_applied: 1, in_review: 0, is_won: '0', form: true, permission: 1 },
    { is_applied: true, in_review: false, is_won: false, form: true, permission: 1 },
  ],
  [
    'ids that are too long for a number stay strings',
    { squad: ['7845123698745000012', '7'] },
    { squad: ['7845123698745000012', 7] },
  ],
  [
    'other texts stay where a number is expected',
    { max_limit: 'unlimited' },
    { max_limit: 'unlimited' },
  ],
  ['null as the whole body becomes an empty string', null, ''],
])('%s', (_, response, read) => expect(normalizeResponse(response)).toStrictEqual(read));
