/*
 * Checks sorting, role filters and short names, with ids standing for the players in the expected
 * orders. Two of the three share a role and credits, and one lacks `picked_by`, so ties and
 * missing values are covered.
 */
import type { Player } from '../records/squad';
import {
  disambiguateNames,
  filterCricketPlayers,
  filterFootballPlayers,
  sortPlayers,
  sortPlayersByCategory,
} from './players';

const squad: Player[] = [
  { id: 1, name: 'Dev', role: 'Bowler', team_id: 2, event_player_credit: 9.5, picked_by: 10 },
  { id: 2, name: 'Arun', role: 'Batsman', team_id: 1, event_player_credit: 10 },
  { id: 3, name: 'Chetan', role: 'Bowler', team_id: 1, event_player_credit: 9.5, picked_by: 4 },
];
const ids = (players: Player[]) => players.map(({ id }) => id);

// Ties keep the order of the squad, as with 1 and 3 by type. Id 2 has no `picked_by` and comes
// last. `sortPlayers` has no column for "team", so the order stays.
test.each([
  ['type', [2, 1, 3]],
  ['player', [2, 3, 1]],
  ['credits', [1, 3, 2]],
  ['pickBy', [3, 1, 2]],
  ['team', [1, 2, 3]],
])('players are sorted by %s', (key, expected) => {
  expect(ids(sortPlayers(squad, key))).toEqual(expected);
});

// Descending order reverses the whole comparison, so id 2 with its missing `picked_by` now comes
// first.
test.each([
  ['team', false, [2, 3, 1]],
  ['credits', true, [2, 1, 3]],
  ['pickBy', true, [2, 1, 3]],
  ['type', true, [1, 2, 3]],
])('the column %s is sorted, descending: %s', (type, order, expected) => {
  expect(ids(sortPlayersByCategory(squad, { type, order }))).toEqual(expected);
});

test('players are filtered by role', () => {
  expect(ids(filterCricketPlayers(squad, 'Bowler'))).toEqual([1, 3]);
  // A role of another sport returns the very same array, while a known role that nobody has gives
  // an empty one.
  expect(filterCricketPlayers(squad, 'Forward')).toBe(squad);
  expect(filterFootballPlayers(squad, 'Forward')).toEqual([]);
  expect(filterFootballPlayers(squad, 'Bowler')).toBe(squad);
});

// "Ram" and "Raj" first differ at the third letter. Equal full names are not told apart, and names
// that differ only in the middle are kept in full, since middle names are always cut to one
// letter.
test.each([
  [
    ['Ramandeep Singh', 'Rajvardhan Singh', 'Rohan Palsokar'],
    ['Ram Singh', 'Raj Singh', 'R'],
  ],
  [
    ['Ravi Singh', 'Ravindra Singh', 'Ravi Singh'],
    ['Ravi Singh', 'Ravin Singh', 'Ravi Singh'],
  ],
  [
    ['Ravi Kumar Singh', 'Ravi Kiran Singh'],
    ['Ravi Kumar Singh', 'Ravi Kiran Singh'],
  ],
])('short names of %j are lengthened until they are unique', (names, short) => {
  const told = disambiguateNames(names.map((name) => ({ name, short_name: 'R' })));
  expect(told.map(({ short_name }) => short_name)).toEqual(short);
});
