import { createBattleBoard, getNeighborRank, getPointsShare, sortByPoints } from './battle';

const board = (own: number) =>
  createBattleBoard([1, 2, 3, 4].map((rank) => ({ rank, is_users_club: rank === own })));

test.each([
  ['right passes over the own club', 3, 2, 1, 4],
  ['left passes over the own club', 3, 4, -1, 2],
  ['left stops at the first of the others', 1, 2, -1, 2],
  ['right stops at the last of the others', 4, 3, 1, 3],
  ['right goes on by one', 4, 1, 1, 2],
] as const)('%s', (_what, own, from, by, to) =>
  expect(getNeighborRank(board(own), from, by)).toBe(to),
);

test('members stand by their points, and whoever has none stands last', () => {
  const members = [{ points: '-' }, { points: 7 }, null, { points: '12.5' }, { points: 0 }];
  expect(sortByPoints(members).map(({ points }) => points)).toEqual(['12.5', 7, 0, '-']);
});

test.each([
  [{ points: 50.4 }, 200, 25],
  [{ points: '-' }, 200, 0],
  [{ points: 5 }, 0, 0],
])('the share of %j in %i', (member, total, percent) =>
  expect(getPointsShare(member, total)).toBe(percent),
);
