import type { JoinedLeague } from '../../../core/records/league';
import { getCurrentWinnings, getEntryLine, getPrizeLine } from './prizeLines';

const pyramid: JoinedLeague = {
  league_type: 'pyramid',
  entry_fee: 75,
  winning_amount: 1020,
  max_limit: 16,
  total_count: 11,
};
const endless: JoinedLeague = {
  ...pyramid,
  entry_fee: 99,
  max_limit: 'unlimited',
  total_count: 30,
  winning_amount: 'unlimited',
};
const shrunk: JoinedLeague = {
  ...pyramid,
  adjusted_winning_amount: 701.25,
  winning_amount_splitup: { winnings_adjustable: true, minimum_entries: 4 },
};
const pool: JoinedLeague = {
  league_type: 'winner_takes_all',
  entry_fee: 49,
  winning_amount: 'unlimited',
  max_limit: 'unlimited',
  total_count: 3,
};
const battle: JoinedLeague = {
  ...shrunk,
  league_type: 'head_to_head',
  max_limit: 4,
  total_count: 3,
};

/** Returns the whole line, with the struck-out amount in brackets. */
const formatLine = (league: JoinedLeague, status: string) => {
  const { text, old, adjusted } = getPrizeLine(league, status) ?? { text: '-' };
  return [text, old && `(${old})`, adjusted].filter(Boolean).join(' ');
};

test.each<[JoinedLeague, before: string, after: string]>([
  [pyramid, 'Win ₹1020', 'Win ₹1020'],
  [shrunk, 'Win ₹1020', 'Win (₹1020) ₹701'],
  [{ ...shrunk, total_count: 3 }, 'Win ₹1020', 'Win ₹1020'],
  [{ ...shrunk, total_count: 16 }, 'Win ₹1020', 'Win ₹1020'],
  [{ ...shrunk, adjusted_winning_amount: undefined }, 'Win ₹1020', 'Win ₹1020'],
  [endless, 'Win ₹2524', 'Win ₹2524'],
  [
    { ...endless, winning_amount_splitup: { revival_league: true, winning_amount_percent: 1.5 } },
    'Win ₹148',
    'Win ₹148',
  ],
  [
    {
      ...pyramid,
      winning_amount: 125000,
      winning_amount_splitup: { extraWinningsPercentage: null, totalWinningAmount: 137500.5 },
    },
    'Win ₹1,37,500 (₹1,25,000)',
    'Win ₹1,37,500 (₹1,25,000)',
  ],
  [pool, 'Win ₹124', 'Win ₹124'],
  // A single user still waits for a rival.
  [{ ...pool, total_count: 1 }, 'Win ₹83', 'Win ₹41'],
  [{ ...pool, entry_fee: 0 }, '-', '-'],
  [{ ...pool, winning_amount: 249, total_count: 1 }, 'Win ₹249', 'Win ₹249'],
  [battle, 'Win ₹1020', 'Win (₹1020) ₹701'],
  [{ ...battle, max_limit: 2, total_count: 1 }, 'Win ₹1020', 'Win ₹1020'],
  [{ ...pyramid, league_type: 'hit_a_six' }, 'Win ₹450', 'Win ₹450'],
  [{ ...pyramid, league_type: 'all_star' }, 'Win Big', 'Win Big'],
  [{ ...pyramid, winning_amount: 'unlimited' }, 'Win Big', 'Win Big'],
  [{ ...pyramid, winning_amount: 0 }, 'Free League', 'Free League'],
])('the prize line of %j', (league, before, after) => {
  expect([formatLine(league, 'upcoming'), formatLine(league, 'ongoing')]).toEqual([before, after]);
});

test.each<[JoinedLeague, string]>([
  [pyramid, 'Entry ₹ 75 '],
  [{ ...pyramid, entry_fee: 0 }, 'Free entry'],
  [{ ...pyramid, winning_amount: '0' }, 'Practice League'],
  [{ ...pool, entry_fee: 0 }, 'Practice League'],
  [endless, 'Entry ₹ 99 '],
])('the entry line of %j', (league, line) => {
  expect(getEntryLine(league, 'upcoming')).toBe(line);
});

test.each([
  [100, 50, 4250, 40, 1700],
  [20, 25, 425, 7, 148],
  ['unlimited', 25, 425, 7, NaN],
])(
  'a league with %s slots, a ₹%d fee and a ₹%d prize pays %d entries ₹%d',
  (max_limit, fee, prize, count, winnings) => {
    const league = { max_limit, entry_fee: fee, winning_amount: prize, total_count: count };
    expect(getCurrentWinnings(league)).toBe(winnings);
  },
);
