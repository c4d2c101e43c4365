import { getChosenIds, noChoices, toggle, toggleAll } from './choices';

const rows = [{ id: 1 }, { id: 2, isDisabled: true }, { id: 3 }];

test('the box for all rows is checked if all enabled rows are', () => {
  const both = toggle(toggle(noChoices, 3, rows), 1, rows);
  expect(both.isAll).toBe(true);
  expect(getChosenIds(both, rows)).toEqual([1, 3]);
  expect(toggle(both, 1, rows)).toEqual({ ids: [3], isAll: false });
  expect(toggleAll(noChoices, rows)).toEqual({ ids: [1, 3], isAll: true });
  expect(toggleAll(both, rows)).toEqual(noChoices);
});
