import { getPodium } from './podium';

type Ranks = readonly (number | undefined)[];

// Each id is the index in the standings.
test.each<[what: string, ranks: Ranks, steps: Ranks, others: Ranks]>([
  ['the first three', [1, 2, 3, 4, 5], [0, 1, 2], [3, 4]],
  ['a shared second rank', [1, 2, 2, 4], [0, 1, undefined], [2, 3]],
  ['a shared first rank', [1, 1, 1, 1], [0, undefined, undefined], [1, 2, 3]],
  ['no ranks', [0, undefined], [undefined, undefined, undefined], [0, 1]],
])('the podium with %s', (_, ranks, steps, others) => {
  const shown = getPodium(ranks.map((rank, id) => ({ id, rank })));
  expect(shown.steps.map((one) => one?.id)).toEqual(steps);
  expect(shown.others.map(({ id }) => id)).toEqual(others);
});
