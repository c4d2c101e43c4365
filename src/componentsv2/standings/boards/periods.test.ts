import { getAdjacentPeriods, getSelectablePeriods } from './periods';

const periods = [{ id: 9 }, { id: 8, hidden: true }, { id: 7, disabled: true }];

test.each([
  [9, 8, undefined],
  ['8', 7, 9],
  [7, undefined, 8],
  [6, undefined, undefined],
  [undefined, undefined, undefined],
])('before period %s comes %s, and after it %s', (shown, earlier, later) => {
  const steps = getAdjacentPeriods(periods, shown);
  expect([steps.earlier?.id, steps.later?.id]).toEqual([earlier, later]);
});

test('hidden periods can be selected unless all are hidden', () => {
  expect(getSelectablePeriods(periods)).toBe(periods);
  expect(getSelectablePeriods(periods.slice(1, 2))).toEqual([]);
});
