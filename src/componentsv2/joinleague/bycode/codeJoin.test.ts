import type { League } from '../../../core/records/league';
import { decideCodeJoin } from './codeJoin';

const singleEntry = { winning_amount_splitup: { multipleEntryAllowed: false } };
const multipleEntry = { winning_amount_splitup: { multipleEntryAllowed: true } };
const multipleEntryRefusal = 'Multiple Entry not allowed for this league.';

test.each<[string, League, { squads?: number; totalJoined?: number }, string]>([
  ['a league of another match', { match_id: 8 }, {}, 'This league code not belong to this match'],
  [
    'a league of another match, by invitation',
    { match_id: 8 },
    { totalJoined: 1 },
    'This league code not belong to this match.',
  ],
  ['a full league', { max_limit: '10', total_count: 10 }, {}, 'League already filled.'],
  [
    'an expandable league with more squads than slots',
    { max_limit: 10, total_count: 12, winning_amount_splitup: { is_expandable: true } },
    {},
    'join',
  ],
  ['a league without limit', { max_limit: 'unlimited', total_count: 9999 }, {}, 'join'],
  ['a first squad with single entry', singleEntry, {}, 'join'],
  [
    'a second squad with single entry',
    { ...singleEntry, total_joined_squads: 1 },
    { squads: 2 },
    multipleEntryRefusal,
  ],
  [
    'a second squad with single entry, by invitation',
    singleEntry,
    { squads: 2, totalJoined: 1 },
    multipleEntryRefusal,
  ],
  ['a second squad without rules', { total_joined_squads: 1 }, { squads: 2 }, multipleEntryRefusal],
  [
    'a second squad with empty rules',
    { winning_amount_splitup: {}, total_joined_squads: 1 },
    { squads: 2 },
    multipleEntryRefusal,
  ],
  [
    'a user whose squads have all joined',
    { ...multipleEntry, total_joined_squads: 2 },
    { squads: 2 },
    'pickSquad',
  ],
  [
    'a user whose squads have all joined, by invitation',
    multipleEntry,
    { squads: 2, totalJoined: 2 },
    'pickSquad',
  ],
  ['a user without squads', {}, { squads: 0 }, 'pickSquad'],
])(
  'a league code gets the right response for %s',
  (_, league, { squads = 1, totalJoined }, expected) => {
    const input = { league: { match_id: '7', ...league }, matchId: 7, squads, totalJoined };
    const outcome = decideCodeJoin(input);
    expect(typeof outcome === 'string' ? outcome : outcome.refusal).toBe(expected);
  },
);
