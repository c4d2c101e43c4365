import { splitIntoRows } from './splitIntoRows';

test.each([
  [800, 20, [4, 4, 5, 4, 3]],
  [800, 3, [0, 1, 0, 1, 1]],
  [800, 50, [11, 11, 11, 11, 6]],
  [100, 4, [4]],
])('in a window of %i points, %i clubs are split into rows of %j', (height, count, lengths) => {
  const clubs = Array.from({ length: count }, (_, index) => index);
  const rows = splitIntoRows(clubs, height);
  expect(rows.map(({ length }) => length)).toEqual(lengths);
  expect(rows.flat()).toEqual(clubs);
});
