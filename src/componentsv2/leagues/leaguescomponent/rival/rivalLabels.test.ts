import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import { countRivalWinners, getRivalPrize, getRivalPrizeLabel } from './rivalLabels';

const takesAll = { league_type: 'winner_takes_all', winning_amount: 'unlimited', entry_fee: 50 };

test.each<[League, MatchStatus, number | string]>([
  [{ ...takesAll, total_count: 9 }, 'upcoming', 425],
  [{ ...takesAll, total_count: 9 }, 'ongoing', 382],
  [{ ...takesAll, total_count: 9, total_joined_squads: 1 }, 'upcoming', 382],
  [{ ...takesAll, league_type: 'pyramid', total_count: 2 }, 'upcoming', 127],
  [{ ...takesAll, league_type: 'pyramid', total_count: 3 }, 'upcoming', 'unlimited'],
  [{ ...takesAll, winning_amount: 800, total_count: 1 }, 'upcoming', 800],
])('the prize of %j while the match is %s is %s', (league, status, prize) => {
  expect(getRivalPrize(league, status)).toBe(prize);
});

test.each<[League, string | undefined, string | undefined]>([
  [{ ...takesAll, total_count: 9 }, 'Win ₹425', undefined],
  [{ ...takesAll, winning_amount: 0, entry_fee: 0 }, undefined, 'Practice League'],
  [{ league_type: 'pyramid', winning_amount: 0, entry_fee: 0 }, 'Free League', 'Practice League'],
  [{ league_type: 'pyramid', winning_amount: 99.6, entry_fee: 0 }, 'Win ₹99', 'Bonus'],
  [{ ...takesAll, league_type: 'pyramid', total_count: 9 }, 'Win Big', undefined],
])('%j shows the prize "%s" and the note "%s"', (league, win, note) => {
  expect(getRivalPrizeLabel(league, 'upcoming')).toEqual({ win, note });
});

test.each<[League, number | undefined]>([
  [{ ...takesAll, total_count: 9, winning_amount_splitup: { totalWinners: 4 } }, 1],
  [
    {
      ...takesAll,
      total_count: 9,
      winning_amount_splitup: { totalWinners: 4, minimum_entries: 9 },
    },
    4,
  ],
  [{ ...takesAll, winning_amount: 500, winning_amount_splitup: { totalWinners: 3 } }, 3],
  [{ ...takesAll, winning_amount: 0 }, undefined],
  [{ league_type: 'pyramid', winning_amount: 500 }, undefined],
])('%j has %s winners', (league, winners) => {
  expect(countRivalWinners(league)).toBe(winners);
});
