import type { Match } from '../../../core/records/match';
import { getMatchesOfSport, getUpcomingMatchesOfSport } from './myMatches';

const ids = (matches: readonly Match[]) => matches.map(({ id }) => id).join('');

test('matches keep their order, but upcoming kabaddi matches are first', () => {
  const matches: Match[] = ([1, '2', 3] as const).flatMap((sport_id) => [
    { id: 'A', sport_id, match_status: 'completed' },
    { id: 'B', sport_id, match_status: 'upcoming' },
    { id: 'C', sport_id, match_status: 'ongoing' },
    { id: 'D', sport_id },
  ]);
  expect([1, 2, 3].map((sport) => ids(getMatchesOfSport(matches, sport)))).toEqual([
    'ABC',
    'ABC',
    'BAC',
  ]);
});

test.each([
  ['cricket', true, 'B'],
  ['cricket', false, 'AB'],
  ['football', true, 'C'],
  ['kabaddi', false, ''],
  ['chess', false, ''],
])('upcoming matches of %s, popular: %s', (sport, isPopular, expected) => {
  const matches = { cricket: [{ id: 'A' }, { id: 'B', is_ipl: true }], football: [{ id: 'C' }] };
  expect(ids(getUpcomingMatchesOfSport(matches, sport, isPopular))).toBe(expected);
  expect(ids(getUpcomingMatchesOfSport({ cricket: [{ id: 'A' }] }, 'cricket', true))).toBe('A');
});
