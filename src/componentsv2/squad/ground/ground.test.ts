import type { Player } from '../../../core/records/squad';
import { cricket, type Ground, kabaddi } from './grounds';
import { calculateSquadPoints, findReplacedPlayer, findSuperSub } from './squadPoints';

const createPlayers = (counts: Record<string, number>): Player[] =>
  Object.entries(counts).flatMap(([role, count]) =>
    Array.from({ length: count }, () => ({ role })),
  );

describe('open slots', () => {
  const open = (ground: Ground, counts: Record<string, number>, size: number, isPicking = true) => {
    const squad = { players: createPlayers(counts), isPicking, size };
    return ground.rows.map(({ role }) => ground.countOpenSlots(role, squad)).join('');
  };
  const full = { 'Wicket-Keeper': 1, Batsman: 5, Bowler: 5 };

  test.each([
    ['an empty squad', {}, 11, '1111'],
    ['room for four more', { 'Wicket-Keeper': 1, Batsman: 3, Bowler: 3 }, 11, '1111'],
    [
      'only a bowler fits',
      { 'Wicket-Keeper': 1, Batsman: 4, Bowler: 2, 'All-Rounder': 3 },
      11,
      '0010',
    ],
    ['complete without an all-rounder', full, 11, '0000'],
    ['the same squad in an impact match', full, 12, '1111'],
  ])('cricket counts them correctly: %s', (_, counts, size, places) => {
    expect(open(cricket, counts, size)).toBe(places);
  });
  test('cricket has none in a saved squad', () => {
    expect(open(cricket, {}, 11, false)).toBe('0000');
  });

  test.each([
    [{ Defender: 2, 'All-Rounder': 1, Raider: 2 }, '110'],
    [{ Defender: 4, 'All-Rounder': 1, Raider: 1 }, '011'],
    [{ Defender: 4, 'All-Rounder': 1, Raider: 2 }, '000'],
  ])('kabaddi counts them correctly: %j', (counts, places) => {
    expect(open(kabaddi, counts, 7)).toBe(places);
  });
});

test.each<[string, Partial<Record<string, number>>, string | undefined]>([
  ['the player with the fewest points', { a: 9, b: 4, sub: 5 }, 'b'],
  ['neither the captain nor the vice-captain', { captain: 0, vice: 0, a: 9, b: 4, sub: 5 }, 'b'],
  ['the later of two players with equal points', { a: 4, b: 4, sub: 5 }, 'b'],
  ['nobody if the supersub has equally few points', { a: 9, b: 4, sub: 4 }, undefined],
  ['nobody if the supersub has fewer points', { a: 9, b: 4, sub: 1 }, undefined],
])('the supersub replaces %s', (_, points, replaced) => {
  const all = Object.keys(points).map((id) => ({ id, total_points: 100 }));
  const candidate = findReplacedPlayer({
    players: all.filter(({ id }) => id !== 'sub'),
    superSub: { id: 'sub' },
    captainId: 'captain',
    viceCaptainId: 'vice',
    matchPlayers: all.map(({ id }) => ({ id, total_points: points[id] })),
  });
  expect(candidate?.id).toBe(replaced);
});

test.each<[string, Partial<Record<string, number>>, number]>([
  [
    'count the captain twice and the vice-captain 1.5 times',
    { captain: 10, vice: 5, a: 4.1, b: 0.2 },
    31.8,
  ],
  [
    'count the supersub instead of the replaced player',
    { captain: 10, vice: 5, a: 4, sub: 9 },
    36.5,
  ],
  ['ignore a supersub with fewer points', { captain: 10, vice: 5, a: 4, sub: 1 }, 31.5],
])('the points of a squad %s', (_, points, total) => {
  const all = Object.keys(points).map((id) => ({ id, total_points: points[id] }));
  const squad = {
    players: all.filter(({ id }) => id !== 'sub'),
    superSub: all.find(({ id }) => id === 'sub'),
    captainId: 'captain',
    viceCaptainId: 'vice',
    matchPlayers: all,
  };
  expect(calculateSquadPoints(squad)).toBe(total);
});

test("finds the supersub by the number in the squad's name", () => {
  const mySquads = [{}, {}, { super_sub_player: { id: 3 } }];
  const given = { id: 9 };
  expect(
    ['Squad 3', '3', 'Squad 2', ''].map((name) => findSuperSub(name, mySquads, given)?.id),
  ).toEqual([3, 3, 9, 9]);
});
