import type { League, WinningAmountSplitup } from '../../../../core/records/league';
import {
  formatSlotsLeft,
  formatWinnersCount,
  getInvitationPrizeLabel,
  getPrizeLabel,
  getSlotsBar,
  isConfirmed,
  privateWinAmount,
  winAmount,
} from './leagueLabels';

const unlimited = { max_limit: 'unlimited', winning_amount: 'unlimited' };
const pyramid = { ...unlimited, league_type: 'pyramid', entry_fee: 49, total_count: 100 };
const takesAll = { league_type: 'winner_takes_all', entry_fee: 10, total_count: 9 };
const adjustable = { winnings_adjustable: true, minimum_entries: 50 };

test.each<[string, League, string | undefined, string | undefined]>([
  ['an unlimited pyramid', pyramid, 'Win ₹4,165 rising', undefined],
  ['an unlimited pyramid without entries', { ...pyramid, total_count: 0 }, 'Win Big', undefined],
  [
    'a revival league',
    { ...pyramid, winning_amount_splitup: { revival_league: true, winning_amount_percent: 5.5 } },
    'Win ₹269',
    'Win ₹269',
  ],
  [
    'a revival league that pays whole rupees',
    {
      ...pyramid,
      entry_fee: 45,
      winning_amount_splitup: { revival_league: true, winning_amount_percent: 1.4 },
    },
    'Win ₹63',
    'Win ₹63',
  ],
  [
    'a pyramid with adjustable prizes',
    { ...pyramid, adjusted_winning_amount: 4000, winning_amount_splitup: adjustable },
    'Win [₹4,165] ₹4000 rising',
    'Win ₹4,000 rising',
  ],
  [
    'a pyramid with a fixed prize',
    { league_type: 'pyramid', max_limit: 100, winning_amount: '120000' },
    'Win ₹1,20,000',
    'Win ₹1,20,000',
  ],
  ['a league with one winner', { ...takesAll, winning_amount: 'unlimited' }, 'Win ₹85', 'Win ₹76'],
  [
    'a free league with one winner',
    { ...takesAll, entry_fee: 0, winning_amount: 5 },
    'Free League',
    undefined,
  ],
  ['an all-star league', { league_type: 'all_star' }, 'Win  Big', 'Win  Big'],
  ['a league with its own card', { league_type: 'head_to_head' }, undefined, undefined],
])('the card shows the prize of %s before and after the start', (_, league, before, after) => {
  const line = (status: string) => {
    const { text, oldPrize, adjusted, isRising } = getPrizeLabel(league, status) ?? {};
    const parts = [text, oldPrize && `[${oldPrize}]`, adjusted, isRising && 'rising'];
    return parts.filter(Boolean).join(' ') || undefined;
  };
  expect(line('upcoming')).toBe(before);
  expect(line('ongoing')).toBe(after ?? before);
});

test.each<[League, number]>([
  [{ ...takesAll, total_count: 2, winning_amount: 170 }, 170],
  [{ ...takesAll, total_count: 5, max_limit: 10, winning_amount: 170 }, 170],
  [{ ...takesAll, total_count: 5, max_limit: 'unlimited', winning_amount: 170 }, 51],
  [{ ...takesAll, total_count: undefined, winning_amount: 'unlimited' }, 8],
  [{ ...takesAll, entry_fee: 0, winning_amount: 170 }, 0],
])('the prize of the private league %j is %d', (league, expected) => {
  expect(privateWinAmount(league, 'upcoming')).toBe(expected);
});

test('multipliers pay a multiple of the fee', () => {
  const kinds = ['double_your_money', 'hit_a_four', 'hit_a_six', 'other'];
  const prizes = kinds.map((league_type) => winAmount({ league_type, entry_fee: 25 }, 'upcoming'));
  expect(prizes).toEqual([50, 100, 150, undefined]);
});

test.each<[League, string]>([
  [{ entry_fee: 49, winning_amount: 12000 }, 'Win ₹12000'],
  [{ entry_fee: 0, winning_amount: 0 }, 'Free League'],
  [{ entry_fee: 0, winning_amount: 0, league_type: 'blogger_contest' }, 'Win ₹0'],
  [{ ...takesAll, winning_amount: 'unlimited' }, 'Win ₹85'],
  [{ ...takesAll, entry_fee: 0, winning_amount: 'unlimited' }, 'Free League'],
  [{ league_type: 'auto_scaling', winning_amount: 'unlimited' }, 'Win Jackpot'],
  [pyramid, 'Win Big'],
  [{ league_type: 'head_to_head', winning_amount: 'unlimited' }, 'Win Big'],
  [{ league_type: 'hit_a_six', entry_fee: 500, winning_amount: 'unlimited' }, 'Win ₹3,000'],
])('the invitation to %j shows "%s"', (league, expected) => {
  expect(getInvitationPrizeLabel(league, 'ongoing')).toBe(expected);
});

test.each<[WinningAmountSplitup, number, boolean]>([
  [{ isConfirmed: true }, 0, true],
  [{}, 2, true],
  [{}, 1, false],
  [{ minimum_entries: 5 }, 4, false],
  [{ minimum_entries: 5 }, 5, true],
])(
  'a league with %j and %d entries is confirmed: %s',
  (winning_amount_splitup, total_count, expected) => {
    expect(isConfirmed({ ...unlimited, total_count, winning_amount_splitup })).toBe(expected);
  },
);

test.each<[League, string]>([
  [{ league_type: 'pyramid', winning_amount_splitup: { totalWinners: 30 } }, '30'],
  [{ league_type: 'pyramid' }, '1'],
  [{ league_type: 'pyramid', winning_amount_splitup: { breakup: [{ to: 1 }, { to: 23 }] } }, '23'],
  [{ winning_amount_splitup: { revival_league: true, winners_percent: 60 } }, '60%'],
  [
    { ...takesAll, ...unlimited, winning_amount_splitup: { minimum_entries: 9, totalWinners: 3 } },
    '3',
  ],
  [
    { ...takesAll, ...unlimited, winning_amount_splitup: { minimum_entries: 10, totalWinners: 3 } },
    '1',
  ],
  [{ ...takesAll, winning_amount: 5, winning_amount_splitup: { totalWinners: 2 } }, '2'],
])('the number of winners of %j is %s', (league, expected) => {
  expect(formatWinnersCount(league)).toBe(expected);
});

test.each([
  [50, 37.5],
  [80, 60],
  [81, 70.75],
  [89, 76.75],
  [90, 80],
  [91, 92],
  [99, 98],
  [100, 100],
])('with %d of 100 slots filled, the bar is %d percent wide', (taken, width) => {
  expect(getSlotsBar(100, taken)).toEqual({ width, isNearlyFull: taken > 90 });
});

test('an unlimited league shows the number of filled slots', () => {
  expect(getSlotsBar('unlimited', 5000)).toEqual({ width: 50, isNearlyFull: false });
  expect([formatSlotsLeft('unlimited', 12), formatSlotsLeft('10', 8)]).toEqual([
    '12 Filled',
    '2 Left',
  ]);
});
