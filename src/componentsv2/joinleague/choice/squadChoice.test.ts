import type { League } from '../../../core/records/league';
import {
  getChosenIds,
  getSelectableIds,
  isSingleEntry,
  limitToPlacesLeft,
  toggleSquad,
} from './squadChoice';

test.each<[string, League, boolean]>([
  [
    'a head-to-head league',
    { league_type: 'head_to_head', winning_amount_splitup: { multipleEntries: 6 } },
    true,
  ],
  ['a league without rules', {}, true],
  ['a league with a limit of six', { winning_amount_splitup: { multipleEntries: 6 } }, false],
  [
    'a league with multiple entry',
    { winning_amount_splitup: { multipleEntryAllowed: true } },
    false,
  ],
  ['a league with a limit of 0', { winning_amount_splitup: { multipleEntries: 0 } }, true],
])('isSingleEntry is correct for %s', (_, league, expected) => {
  expect(isSingleEntry(league)).toBe(expected);
});

test('joined squads cannot be selected, even if their ids are strings', () => {
  const league = { joined_squad_ids: ['2'] };
  expect(getSelectableIds(league, [{ id: 1 }, { id: 2 }, { id: 3 }])).toEqual([1, 3]);
});

test.each<[string, League, number]>([
  ['without limits', { max_limit: 'unlimited', total_count: 50 }, 5],
  ['with up to three squads per user', { winning_amount_splitup: { multipleEntries: 3 } }, 3],
  [
    'with two squads of the user',
    { total_joined_squads: 2, winning_amount_splitup: { multipleEntries: 6 } },
    4,
  ],
  ['with two places left', { max_limit: 100, total_count: 98 }, 2],
  [
    'that expands',
    {
      max_limit: 100,
      total_count: 98,
      winning_amount_splitup: { is_expandable: true, multipleEntryAllowed: true },
    },
    5,
  ],
])('"Select All" selects the squads that fit into a league %s', (_, league, count) => {
  expect(limitToPlacesLeft(league, [1, 2, 3, 4, 5])).toEqual([1, 2, 3, 4, 5].slice(0, count));
});

test.each<[string, number[] | undefined, number[], number[], number[]]>([
  ['the first squad is preselected', undefined, [1, 2], [], [1]],
  ['nothing is preselected after the user has deselected all', [], [1, 2], [], []],
  ['selected squads stay selected', [2], [1, 2], [], [2]],
  ['squads that have just joined are not preselected', undefined, [1, 2, 3], [1, 2], [3]],
  ['nothing is preselected if all squads have just joined', undefined, [1], [1], []],
  ['a selected squad that joined from another phone is not replaced', [3], [1, 2], [], []],
  ['the other selected squads stay selected', [3, 2], [1, 2], [], [2]],
])('%s', (_, chosen, selectable, justJoined, expected) => {
  expect(getChosenIds(chosen, selectable, justJoined)).toEqual(expected);
});

test('a tap adds or removes a squad, and with single entry replaces the other', () => {
  expect(toggleSquad([1], 2, false)).toEqual([1, 2]);
  expect(toggleSquad([1, 2], 1, false)).toEqual([2]);
  expect(toggleSquad([1], 2, true)).toEqual([2]);
});
