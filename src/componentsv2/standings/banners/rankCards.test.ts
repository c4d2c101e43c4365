import { bestBoard, readRanks, updatedBoard, type BoardRank } from './rankCards';

const tournament = { type: 'event_weekly', rank: 128 };
const cricket = { type: 'cricket_weekly', rank: 12 };
const football = { type: 'football_weekly', rank: 7 };

const told = ({ rank, index, cardInfo }: ReturnType<typeof bestBoard>): string =>
  `${rank ?? '-'} ${cardInfo[1] ?? 'nowhere'} ${index}`;

test.each<[string, readonly BoardRank[], besideWinner: string, alone: string]>([
  ['nothing', [], '- nowhere 0', '- nowhere 0'],
  ['cricket', [cricket], '12 in current week 0', '- nowhere 0'],
  ['football', [football], '- nowhere 0', '7 in current week 1'],
  ['a tournament', [tournament], '- in this tournament 3', '- in this tournament 2'],
  [
    'everything',
    [cricket, football, tournament],
    '128 in this tournament 3',
    '128 in this tournament 2',
  ],
])('the rank cards with ranks in %s', (_name, ranks, besideWinner, alone) => {
  expect(told(updatedBoard(ranks))).toBe(besideWinner);
  expect(told(bestBoard(ranks))).toBe(alone);
});

test('an answer without ranks has none', () => {
  expect([{}, 'failed', undefined, [null]].map(readRanks)).toEqual([[], [], [], []]);
});
