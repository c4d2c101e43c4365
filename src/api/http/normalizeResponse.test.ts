import { normalizeResponse } from './normalizeResponse';

test.each<[string, unknown, unknown]>([
  ['none keeps its key', { leagues: null, name: 'A' }, { leagues: undefined, name: 'A' }],
  ['an empty record in the place of a list', { codes: {} }, { codes: undefined }],
  [
    'where null says something',
    { extraWinningsPercentage: null },
    { extraWinningsPercentage: null },
  ],
  [
    'where an empty record says something',
    { winning_amount_splitup: {}, innings2: {} },
    { winning_amount_splitup: {}, innings2: undefined },
  ],
  ['a gap in a list', [null, { id: null }], [{ id: undefined }]],
  ['an empty record in the place of a list among others', [[{ id: 7 }], {}], [[{ id: 7 }]]],
  [
    'amounts, not ids or what is only shown',
    { event_player_credit: '8.5', id: '7', economy: '7.50' },
    { event_player_credit: 8.5, id: '7', economy: '7.50' },
  ],
  ['a list of counts', { nthFreeSquads: ['2', '4'] }, { nthFreeSquads: [2, 4] }],
  [
    'flags sent as 1 and 0, not counts',
    { is_applied: 1, in_review: 0, is_won: '0', form: true, permission: 1 },
    { is_applied: true, in_review: false, is_won: false, form: true, permission: 1 },
  ],
  [
    'ids too long for a number',
    { squad: ['7845123698745000012', '7'] },
    { squad: ['7845123698745000012', 7] },
  ],
  ['a sum without an end', { max_limit: 'unlimited' }, { max_limit: 'unlimited' }],
  ['no answer at all', null, ''],
])('%s', (_, response, read) => expect(normalizeResponse(response)).toStrictEqual(read));
