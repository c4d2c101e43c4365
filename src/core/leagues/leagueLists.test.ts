import { leagueCategory, sortLeaguesByType, type LeagueSorting } from './leagueLists';

test.each<[string, LeagueSorting, number[], number[]]>([
  ['highest winnings', { winnings: true, entryfee: null, slots: null }, [3, 2, 1], [4, 5]],
  ['lowest winnings, which is the default', {}, [1, 2, 3], [4, 5]],
  ['highest fee', { winnings: null, entryfee: true, slots: null }, [1, 2, 3], [5, 4]],
  ['fewest slots', { winnings: null, entryfee: null, slots: false }, [2, 1, 3], [4, 5]],
])('leagues are sorted by %s', (_, sorting, pyramid, doubling) => {
  const lists = {
    pyramid: [
      { id: 1, winning_amount: '90', entry_fee: 30, max_limit: 10 },
      { id: 2, winning_amount: 100, entry_fee: 5, max_limit: 2 },
      { id: 3, winning_amount: 'unlimited', entry_fee: 5, max_limit: 'unlimited' },
    ],
    double_your_money: [
      { id: 4, winning_amount: 20, entry_fee: 10, max_limit: 8 },
      { id: 5, winning_amount: 20, entry_fee: 50, max_limit: 4 },
    ],
  };
  expect(sortLeaguesByType(sorting, lists)).toBe(lists);
  expect(lists.pyramid.map(({ id }) => id)).toEqual(pyramid);
  expect(lists.double_your_money.map(({ id }) => id)).toEqual(doubling);
});

test.each([
  [{ league_type: 'head_to_head', max_limit: '2' }, 'head_to_head'],
  [{ league_type: 'head_to_head', max_limit: 10 }, 'battles'],
  [{ league_type: 'head_to_head', max_limit: 1 }, 'battles'],
  [{ league_type: 'hit_a_six' }, 'multiplier'],
  [{ league_type: 'pyramid' }, 'pyramid'],
  [{}, ''],
])('the league %j is in the category "%s"', (league, category) => {
  expect(leagueCategory(league)).toBe(category);
});
