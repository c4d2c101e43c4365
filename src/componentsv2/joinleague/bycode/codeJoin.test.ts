import type { League } from '../../../core/records/league';
import { decideCodeJoin } from './codeJoin';

const singleEntry = { winning_amount_splitup: { multipleEntryAllowed: false } };
const multipleEntry = { winning_amount_splitup: { multipleEntryAllowed: true } };
const multipleEntryRefusal = 'Multiple Entry not allowed for this league.';

test.each<[string, League, { squads?: number; totalJoined?: number }, string]>([
  ['a league of another match', { match_id: 8 }, {}, 'This league code not belong to this match'],
  [
    'the same from an invitation',
    { match_id: 8 },
    { totalJoined: 1 },
    'This league code not belong to this match.',
  ],
  ['a full league', { max_limit: '10', total_count: 10 }, {}, 'League already filled.'],
  [
    'an elastic league that has outgrown its slots',
    { max_limit: 10, total_count: 12, winning_amount_splitup: { is_expandable: true } },
    {},
    'join',
  ],
  ['a league without limit', { max_limit: 'unlimited', total_count: 9999 }, {}, 'join'],
  ['the first squad of a league for one', singleEntry, {}, 'join'],
  [
    'the second squad of it',
    { ...singleEntry, total_joined_squads: 1 },
    { squads: 2 },
    multipleEntryRefusal,
  ],
  ['the second squad, invited', singleEntry, { squads: 2, totalJoined: 1 }, multipleEntryRefusal],
  [
    'the second squad where rules are missing',
    { total_joined_squads: 1 },
    { squads: 2 },
    multipleEntryRefusal,
  ],
  [
    'the second squad where nothing allows it',
    { winning_amount_splitup: {}, total_joined_squads: 1 },
    { squads: 2 },
    multipleEntryRefusal,
  ],
  ['no squad to spare', { ...multipleEntry, total_joined_squads: 2 }, { squads: 2 }, 'pickSquad'],
  ['no squad to spare, invited', multipleEntry, { squads: 2, totalJoined: 2 }, 'pickSquad'],
  ['no squad at all', {}, { squads: 0 }, 'pickSquad'],
])('the code of %s', (_, league, { squads = 1, totalJoined }, expected) => {
  const input = { league: { match_id: '7', ...league }, matchId: 7, squads, totalJoined };
  const outcome = decideCodeJoin(input);
  expect(typeof outcome === 'string' ? outcome : outcome.refusal).toBe(expected);
});
