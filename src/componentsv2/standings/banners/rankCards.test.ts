import { type BoardRank, getRankCard, readRanks } from './rankCards';

const tournament = { type: 'event_weekly', rank: 128 };
const cricket = { type: 'cricket_weekly', rank: 12 };
const football = { type: 'football_weekly', rank: 7 };

test.each<[string, readonly BoardRank[], ofCricket: string, ofFootball: string, ofKabaddi: string]>(
  [
    ['nothing', [], '- nowhere 0', '- nowhere 1', '- nowhere 0'],
    ['cricket', [cricket], '12 in current week 0', '- nowhere 1', '- nowhere 0'],
    ['football', [football], '- nowhere 0', '7 in current week 1', '- nowhere 0'],
    [
      'everything',
      [cricket, football, tournament],
      '128 in this tournament 3',
      '128 in this tournament 3',
      '- in this tournament 3',
    ],
  ],
)('the rank cards of each sport, with ranks in %s', (_name, ranks, ...expected) => {
  const cards = [1, 2, 3].map((sportId) => {
    const { rank, index, cardInfo } = getRankCard(ranks, sportId, 3);
    return `${rank ?? '-'} ${cardInfo[1] ?? 'nowhere'} ${index}`;
  });
  expect(cards).toEqual(expected);
});

test('an invalid response contains no ranks', () => {
  expect([{}, 'failed', undefined, [null]].map(readRanks)).toEqual([[], [], [], []]);
});
