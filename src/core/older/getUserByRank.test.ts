import { getUserByRank } from './getUserByRank';

test.each([
  [2, 'Asha'],
  ['2', 'Asha'],
  [3, undefined],
  [4, ''],
  [0, ''],
  ['', ''],
])('finds the name of the user with rank %p', (rank, expected) => {
  const rows = [
    { rank: 0, name: 'Nobody' },
    { rank: 2, name: 'Asha' },
    { rank: 2, name: 'Ben' },
    { rank: 3 },
  ];
  expect(getUserByRank(rank, 'name', rows)).toBe(expected);
});
