/*
 * Checks how `compareSquads` sorts players into captains, unique, common and supersub, and which
 * points they get. All cases share one player map and, except the last, one rival squad.
 */
import type { ComparedSquad, Player } from '../../../core/records/squad';
import { compareSquads, sumOf, type ComparedPlayer } from './compareSquads';

/**
 * Each player has ten times the id in points, so expected sums can be read off the ids. Player 9,
 * used below, is deliberately absent.
 */
const players = new Map<string, Player>(
  [0, 1, 2, 3, 4, 5, 6].map((id) => [String(id), { id, total_points: 10 * id }]),
);
const ids = (some: readonly ComparedPlayer[]) => some.map(({ player }) => player?.id);
const rival: ComparedSquad = { squad: [1, 2, 3, 4], captain: 1, vice_captain: 2 };

test('players of both squads are common, and captains have multiplied points', () => {
  const own: ComparedSquad = {
    // The supersub has replaced player 0, the only one without points.
    squad: [{ id: 3 }, { id: 1 }, { id: 0 }, { id: 5 }, { id: 9 }],
    captain: 3,
    vice_captain: 5,
    super_sub_player: 6,
  };
  const compared = compareSquads(rival, own, players);
  // Player 1 has 10 points, doubled for the captain.
  expect(compared.rival.captain.points).toBe(20);
  // Player 5 has 50 points, times 1.5.
  expect(compared.own.viceCaptain.points).toBe(75);
  // Captains of one squad are ordinary players of the other.
  expect(ids(compared.rival.unique)).toEqual([3, 4]);
  // Players 3 and 5 are captains, 0 is replaced and 9 is unknown, which leaves 1.
  expect(ids(compared.own.unique)).toEqual([1]);
  expect(compared.common).toEqual([]);
  expect(compared.own.superSub?.points).toBe(60);
  expect(compared.rival.superSub).toBeUndefined();
});

test('ids may be strings or numbers', () => {
  const own: ComparedSquad = { squad: ['4', '3', '5', '6'], captain: '5', vice_captain: '6' };
  const { common, own: side } = compareSquads(rival, own, players);
  expect(ids(common)).toEqual([3, 4]);
  // Players 3 and 4: 30 + 40, without a factor.
  expect(sumOf(common)).toBe(70);
  expect(side.unique).toEqual([]);
});

test.each([
  ['has replaced a player', 5, 50, [4]],
  ['has replaced nobody', 1, 0, [3, 4]],
])('the points of a supersub who %s', (_, superSub, points, common) => {
  // Supersub 5 takes the place of 3, the lowest scorer besides the captains, so only 4 stays
  // common. Supersub 1 has fewer points than anyone here and counts 0.
  const side = { squad: [2, 3, 4, 6], captain: 2, vice_captain: 6 };
  const compared = compareSquads(side, { ...side, super_sub_player: superSub }, players);
  expect(compared.own.superSub).toMatchObject({ player: { id: superSub }, points });
  expect(ids(compared.common)).toEqual(common);
});
