import { formatFreeSquads, getChipColor, getFreePromoLabel, groupFreeSquads } from './freeSquads';

test.each([
  [[9, 10], ['8+2']],
  [[3], ['2+1']],
  [[1], ['0+1']],
  [[0], ['-']],
  [
    [2, 3],
    ['1+1', '2+1'],
  ],
  [
    [6, 7, 8, 9, 10, 19, 20],
    ['5+5', '18+2'],
  ],
  [
    [5, 13, 14, 15],
    ['4+1', '12+3'],
  ],
  [
    [12, 14, 15],
    ['11+1', '13+2'],
  ],
  [
    [10, 19],
    ['9+1', '18+1'],
  ],
])('free squads %j are shown as %j', (positions, expected) => {
  expect(groupFreeSquads(positions).map(formatFreeSquads)).toEqual(expected);
});

test('the last chips of a row have the strongest colours', () => {
  expect([0, 1, 2, 3].map((index) => getChipColor(index, 4))).toEqual([
    '#FF0000',
    '#F96E6E',
    '#FE3939',
    '#D80B0B',
  ]);
});

test.each([
  [[2, 3], '1+2'],
  [[3, 4, 5], '2+3'],
  [[3, 4], '2+2'],
  [[3], '2+1'],
  [[2], undefined],
])('the label of a code for the free squads %j is %s', (positions, expected) => {
  expect(getFreePromoLabel(positions)).toBe(expected);
});
