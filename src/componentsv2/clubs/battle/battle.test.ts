import { createBattleBoard, getNeighborRank, getPointsShare, sortByPoints } from './battle';

const board = (own: number) =>
  createBattleBoard([1, 2, 3, 4].map((rank) => ({ rank, is_users_club: rank === own })));

test.each([
  ["right skips the user's club", 3, 2, 1, 4],
  ["left skips the user's club", 3, 4, -1, 2],
  ['left stops at the first other club', 1, 2, -1, 2],
  ['right stops at the last other club', 4, 3, 1, 3],
  ['right moves to the next club', 4, 1, 1, 2],
] as const)('%s', (_case, own, from, by, to) =>
  expect(getNeighborRank(board(own), from, by)).toBe(to),
);

test('members are sorted by points, and those without points are last', () => {
  const members = [{ points: '-' }, { points: 7 }, null, { points: '12.5' }, { points: 0 }];
  expect(sortByPoints(members).map(({ points }) => points)).toEqual(['12.5', 7, 0, '-']);
});

test.each([
  [{ points: 50.4 }, 200, 25],
  [{ points: '-' }, 200, 0],
  [{ points: 5 }, 0, 0],
])('the share of %j in %i points is %i percent', (member, total, percent) =>
  expect(getPointsShare(member, total)).toBe(percent),
);
