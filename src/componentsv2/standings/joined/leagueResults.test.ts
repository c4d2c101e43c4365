import type { JoinedLeague } from '../../../core/records/league';
import {
  getJoinedSlotsFill,
  getLastWinningRank,
  getLeaguePicture,
  getLeagueResults,
  getWinnersLabel,
  type Tie,
} from './leagueResults';

const pyramid: JoinedLeague = {
  league_type: 'pyramid',
  entry_fee: 59,
  winning_amount: 7522,
  max_limit: 100,
  total_count: 100,
  winning_amount_splitup: { totalWinners: 3 },
};
const duel: JoinedLeague = { league_type: 'head_to_head', entry_fee: 100, max_limit: 2 };
const pool: JoinedLeague = {
  league_type: 'winner_takes_all',
  winning_amount: 'unlimited',
  total_count: 4,
  winning_amount_splitup: { minimum_entries: 6, totalWinners: 3 },
};
const revival: JoinedLeague = {
  ...pyramid,
  total_count: 10,
  winning_amount_splitup: { revival_league: true, totalWinners: 6, winners_percent: 60 },
};

test.each<[JoinedLeague, string | undefined]>([
  [pyramid, 'super'],
  [{ ...pyramid, winning_amount_splitup: { is_mega_league: true } }, 'mega'],
  [{ ...pyramid, max_limit: 'unlimited' }, 'infinity'],
  [{ ...pyramid, winning_amount_splitup: { is_expandable: true } }, 'elastic'],
  [revival, 'revival'],
  [
    { ...revival, winning_amount_splitup: { revival_league: true, new_user_league: true } },
    'welcome',
  ],
  [duel, 'duel'],
  [{ ...duel, max_limit: 5 }, undefined],
  [pool, 'private'],
])('%j has the picture %s', (league, picture) => {
  expect(getLeaguePicture(league)).toBe(picture);
});

test.each<[type: string, limit: number | string, count: number, width: number, isRed: boolean]>([
  ['pyramid', 100, 85, 73.75, false],
  ['pyramid', 100, 90, 80, false],
  ['pyramid', 100, 91, 92, true],
  ['pyramid', 100, 100, 100, true],
  ['pyramid', 'unlimited', 4000, 50, false],
  ['hit_a_six', 20, 19, 50, false],
  ['head_to_head', 2, 1, 50, false],
  ['all_star', 10, 9, 90, true],
])(
  'the slots bar of a %s league with %s slots and %d squads',
  (league_type, max_limit, total_count, width, red) => {
    const fill = getJoinedSlotsFill({ league_type, max_limit, total_count });
    expect(fill).toEqual({ width, isNearlyFull: red });
  },
);

test.each<[JoinedLeague, string | undefined]>([
  [pyramid, '3'],
  [{ ...pyramid, winning_amount_splitup: {} }, '1'],
  [revival, '60%'],
  [duel, '1'],
  [{ ...duel, winning_amount: 0 }, undefined],
  [pool, '1'],
  [{ ...pool, total_count: 6 }, '3'],
  [{ ...pool, winning_amount: 500 }, '3'],
  [{ ...pool, winning_amount: 0 }, undefined],
  [{ ...pyramid, league_type: 'hit_a_four' }, undefined],
])('%j has the winners label %s', (league, label) => {
  expect(getWinnersLabel(league)).toBe(label);
});

test.each<[JoinedLeague, lastPaid: number]>([
  [pyramid, 3],
  [revival, 6],
  [duel, 1],
  [pool, 1],
  [{ ...pool, total_count: 6 }, 3],
  [{ ...pyramid, league_type: 'double_your_money' }, 40],
  [{ ...pyramid, league_type: 'hit_a_six', total_count: 16 }, 2],
])('in %j, the last winning rank is %d', (league, last) => {
  expect(getLastWinningRank(league)).toBe(last);
});

const formatResults = (league: JoinedLeague, tie?: Tie): string =>
  getLeagueResults(league, tie)
    .map(({ label, value }) => `${label} ${value}`)
    .join(', ');

test.each<[string, JoinedLeague, string]>([
  ['none yet', { rank: 0 }, ''],
  ['a win', { rank: 2, won_amount: 1127.5, refunded_amount: 0 }, 'Rank 2, Won ₹1127'],
  ['a win without a refund field', { rank: 1, won_amount: 40 }, 'Rank 1, Won ₹40'],
  [
    'a refund beside a win',
    { rank: 2, won_amount: 9, refunded_amount: 59 },
    'Refunded ₹59, Rank 2',
  ],
  [
    'a cancelled league',
    { rank: 1, won_amount: 9, refunded_amount: 59, is_cancelled: true },
    'Refunded ₹59',
  ],
])('results: %s', (_name, league, results) => {
  expect(formatResults(league)).toBe(results);
});

test('a head-to-head league in which all users tie refunds the entry fee', () => {
  const won = { ...duel, rank: 1, won_amount: 85 };
  expect(formatResults(won, { rankOneteams: 2, leagueMaxLimit: 2 })).toBe('Refunded ₹100, Rank 1');
  expect(formatResults(won, { rankOneteams: 1, leagueMaxLimit: 2 })).toBe('Rank 1, Won ₹85');
});

test('coupons and XP of all-star leagues are shown once the ranks are final', () => {
  const breakup = [
    { from: 1, to: 5, type: 'amount' as const, payout: 50 },
    { from: 6, to: 8, type: 'coupon' as const },
    { from: 9, to: 15, type: 'xp' as const, xp: 100 },
  ];
  const formatResults = (rank: number, isFinal: boolean, won_amount = 0) =>
    getLeagueResults(
      { league_type: 'all_star', rank, won_amount, winning_amount_splitup: { breakup } },
      {},
      isFinal,
    ).at(-1)?.value;
  expect([
    formatResults(7, false),
    formatResults(7, true),
    formatResults(9, true),
    formatResults(16, true),
  ]).toEqual(['7', 'Coupon', 'XP', '16']);
  expect(formatResults(5, true, 50)).toBe('₹50');
});
