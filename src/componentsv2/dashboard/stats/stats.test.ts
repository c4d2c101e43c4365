import type { RivalLeaderboardRow } from '../../../core/records/social';
import { getAvailableWidgets, pickStatsWidgets } from './pickStatsWidgets';
import { formatWeekScore, getWeekTitle } from './weekScores';

test.each([
  [
    [4, 5],
    [1, 2, 3],
    [1, 2],
  ],
  [
    [5, 2],
    [1, 2, 3],
    [1, 2],
  ],
  [[2, 4], [3], [3, undefined]],
  [[3, 1], [1], [undefined, 1]],
  [[1, 2], [], [undefined, undefined]],
])(
  'with the random numbers %j and the available widgets %j, %j are shown',
  (drawn, available, widgets) => {
    expect(pickStatsWidgets(drawn, available)).toEqual(widgets);
  },
);

test('the stats of the user are available from the 21st match', () => {
  const stats = { 7: {} };
  expect(getAvailableWidgets({ tasks: [], stats, match_played: 20 }, [], 7)).toEqual([]);
  expect(getAvailableWidgets({ tasks: [{}], stats, match_played: 21 }, [[]], 7)).toEqual([1, 2, 3]);
  expect(getAvailableWidgets({ stats, match_played: 21 }, [], 8)).toEqual([]);
});

test.each<[RivalLeaderboardRow[], string | undefined, string, string]>([
  [[{ points: 12.5 }, { points: 3 }], 'Points\u00a0this week', '+12.5 pts', '+3 pts'],
  [[{ winnings: 90 }], 'Winnings\u00a0this week', '+90 winnings', '0 winnings'],
  [[{ xp: 5 }, { xp: 0 }], 'Xp\u00a0this week', '+5 xp', '0 xp'],
  [[{ points: 0 }], undefined, '0 pts', '0 pts'],
])('the title and scores of the week are correct for %j', (list, title, first, second) => {
  expect(getWeekTitle(list)).toBe(title);
  expect([formatWeekScore(list, list[0]), formatWeekScore(list, list[1])]).toEqual([first, second]);
});
