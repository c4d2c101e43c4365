import { applySortOrder, type SortKey, sortPlayers, type SortType } from './sortPlayers';

const players = [
  { id: 1, role: 'Raider', name: 'Arun', event_player_credit: 7 },
  { id: 2, role: 'Raider', name: 'dev', event_player_credit: 9, is_substitute: true },
  { id: 3, role: 'Raider', name: 'Bala', event_player_credit: 8, is_playing: true },
  { id: 4, role: 'Raider', name: 'Dev', event_player_credit: 9.5, is_playing: true },
  { id: 5, role: 'Raider', name: 'Chetan', event_player_credit: 10 },
  { id: 6, role: 'Defender', name: 'Esh', event_player_credit: 10 },
];

test.each<[SortKey, SortType | undefined, SortType, number[]]>([
  ['event_player_credit', undefined, 'event_player_credit', [4, 3, 2, 5, 1]],
  ['event_player_credit', 'event_player_credit', '!event_player_credit', [3, 4, 2, 1, 5]],
  ['event_player_credit', '!event_player_credit', 'event_player_credit', [4, 3, 2, 5, 1]],
  ['name', 'event_player_credit', 'name', [4, 3, 2, 5, 1]],
])('sorts by %s after %s', (key, current, sortType, raiders) => {
  const sorted = sortPlayers(players, key, current);
  expect(sorted.sortType).toBe(sortType);
  expect(sorted.byRole.Raider?.map(({ id }) => id)).toEqual(raiders);
  expect(sorted.byRole.Defender).toHaveLength(1);
});

test('keeps the order when players are reloaded', () => {
  const sorted = sortPlayers(players, 'event_player_credit');
  const announced = players
    .filter(({ id }) => id !== 3)
    .map((player) => ({ ...player, is_playing: player.id === 1 }));
  const { Raider: raiders } = applySortOrder([{ id: 7, role: 'Raider' }, ...announced], sorted);
  expect(raiders?.map(({ id, is_playing }) => [id, is_playing])).toEqual([
    [4, false],
    [2, false],
    [5, false],
    [1, true],
    [7, undefined],
  ]);
});
