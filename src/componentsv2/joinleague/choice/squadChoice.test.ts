import type { League } from '../../../core/records/league';
import {
  getChosenIds,
  getSelectableIds,
  isSingleEntry,
  limitToPlacesLeft,
  toggleSquad,
} from './squadChoice';

test.each<[string, League, boolean]>([
  ['a duel', { league_type: 'head_to_head', winning_amount_splitup: { multipleEntries: 6 } }, true],
  ['no word about prizes', {}, true],
  ['so many squads', { winning_amount_splitup: { multipleEntries: 6 } }, false],
  ['any number', { winning_amount_splitup: { multipleEntryAllowed: true } }, false],
  ['none but one', { winning_amount_splitup: { multipleEntries: 0 } }, true],
])('one squad or several: %s', (_, league, expected) => {
  expect(isSingleEntry(league)).toBe(expected);
});

test('squads that are in the league cannot enter again, whichever way their ids are written', () => {
  const league = { joined_squad_ids: ['2'] };
  expect(getSelectableIds(league, [{ id: 1 }, { id: 2 }, { id: 3 }])).toEqual([1, 3]);
});

test.each<[string, League, number]>([
  ['that knows no limits', { max_limit: 'unlimited', total_count: 50 }, 5],
  ['that takes three of each user', { winning_amount_splitup: { multipleEntries: 3 } }, 3],
  [
    'that he is in already',
    { total_joined_squads: 2, winning_amount_splitup: { multipleEntries: 6 } },
    4,
  ],
  ['that is nearly full', { max_limit: 100, total_count: 98 }, 2],
  [
    'that grows',
    {
      max_limit: 100,
      total_count: 98,
      winning_amount_splitup: { is_expandable: true, multipleEntryAllowed: true },
    },
    5,
  ],
])('all squads for a league %s', (_, league, count) => {
  expect(limitToPlacesLeft(league, [1, 2, 3, 4, 5])).toEqual([1, 2, 3, 4, 5].slice(0, count));
});

test.each<[string, number[] | undefined, number[], number[], number[]]>([
  ['the first stands ready', undefined, [1, 2], [], [1]],
  ['once it was unticked, none does', [], [1, 2], [], []],
  ['what is chosen stays', [2], [1, 2], [], [2]],
  ['those that have just entered do not', undefined, [1, 2, 3], [1, 2], [3]],
  ['nor when there is no other', undefined, [1], [1], []],
  ['one that has entered elsewhere leaves its place empty', [3], [1, 2], [], []],
  ['the others that were chosen with it stay', [3, 2], [1, 2], [], [2]],
])('%s', (_, chosen, selectable, justJoined, expected) => {
  expect(getChosenIds(chosen, selectable, justJoined)).toEqual(expected);
});

test('a tap adds a squad, takes it out, or puts it in the place of the other', () => {
  expect(toggleSquad([1], 2, false)).toEqual([1, 2]);
  expect(toggleSquad([1, 2], 1, false)).toEqual([2]);
  expect(toggleSquad([1], 2, true)).toEqual([2]);
});
