import type { JoinedLeague, LeagueEntry } from '../../../core/records/league';
import { canInvite, canRejoin, growsWithSquads } from './leagueActions';
import {
  getEnteredSquadIds,
  getEntryOutcome,
  getLastHighlightedRank,
  getSquadNumber,
  getWinnings,
  isDuel,
  isTied,
  type Winnings,
} from './standings';

test.each([
  ['Squad 12', '12'],
  ['Strikers', 'Strikers'],
])('the number of "%s" is %s', (team_name, number) => {
  expect(getSquadNumber({ team_name })).toBe(number);
});

test.each<[LeagueEntry, string | undefined]>([
  [{ won_amount: 902.6, is_won: true, xp_earned: 5 }, 'Won₹902'],
  [{ won_amount: 59, is_won: false }, 'Refunded₹59'],
  [{ won_amount: 0, xp_earned: 100.4, promo_code_id: 3 }, '100xp'],
  [{ promo_code_id: 3 }, 'Coupon'],
  [{ won_amount: 0, xp_earned: 0 }, undefined],
])('the outcome of %j is %s', (entry, shown) => {
  const outcome = getEntryOutcome(entry);
  expect(outcome && `${outcome.label ?? ''}${outcome.value}`).toBe(shown);
});

const pyramid: JoinedLeague = {
  league_type: 'pyramid',
  max_limit: 100,
  total_count: 40,
  winning_amount_splitup: { totalWinners: 30, multipleEntryAllowed: true },
};
const duel: JoinedLeague = {
  league_type: 'head_to_head',
  max_limit: 2,
  total_count: 2,
  winning_amount: 85,
  leaderboard: [{ rank: 1 }, { rank: 2 }],
};
const revival: JoinedLeague = {
  ...pyramid,
  winning_amount_splitup: { revival_league: true, totalWinners: 6, winners_percent: 60 },
};

test('winning ranks are highlighted after the start, unless the league is cancelled', () => {
  expect(getLastHighlightedRank(pyramid, 'ongoing')).toBe(30);
  expect(getLastHighlightedRank(pyramid, 'upcoming')).toBe(0);
  expect(getLastHighlightedRank({ ...pyramid, is_cancelled: true }, 'completed')).toBe(0);
  expect(getLastHighlightedRank(duel, 'ongoing')).toBe(1);
  expect(getLastHighlightedRank(revival, 'ongoing')).toBe(24);
});

test('a head-to-head league compares its two squads once the match has started', () => {
  expect(isDuel(duel, 'ongoing')).toBe(true);
  expect(isDuel(duel, 'upcoming')).toBe(false);
  expect(isDuel({ ...duel, is_cancelled: true }, 'completed')).toBe(false);
  expect(isDuel({ ...duel, max_limit: 3 }, 'ongoing')).toBe(false);
  expect(isDuel({ ...duel, leaderboard: [{ rank: 1 }] }, 'ongoing')).toBe(false);
  expect(isTied(duel)).toBe(false);
  expect(isTied({ ...duel, leaderboard: [{ rank: 1 }, { rank: 1 }] })).toBe(true);
});

const leaderboard: LeagueEntry[] = [
  { user_id: 7, won_amount: 100.1, is_won: true, xp_earned: 50 },
  { user_id: '7', won_amount: 200.2, is_won: true, promo_code_id: 9 },
  { user_id: 7, won_amount: 59, is_won: false },
  { user_id: 8, won_amount: 5000, is_won: true, xp_earned: 500, promo_code_id: 4 },
];
const nothing: Winnings = { won: 0, refunded: 0, xp: 0, coupons: [] };

test('refunds are not winnings, and only all-star leagues pay XP and coupons', () => {
  const league = { ...pyramid, leaderboard };
  expect(getWinnings(league, 7, 'completed')).toEqual({ ...nothing, won: 300.3, refunded: 59 });
  expect(getWinnings({ ...league, league_type: 'all_star' }, 7, 'completed')).toEqual({
    won: 300.3,
    refunded: 59,
    xp: 50,
    coupons: [9],
  });
  expect(getWinnings(league, 7, 'ongoing')).toEqual(nothing);
});

test('winnings include squads that are not in the loaded standings', () => {
  const league = { ...pyramid, total_joined_squads: 4, won_amount: 900, joined_squad_ids: [3, 4] };
  expect(getWinnings({ ...league, leaderboard }, 7, 'completed').won).toBe(900);
  expect(getEnteredSquadIds(league, 7)).toEqual([3, 4]);
});

test.each<[string, JoinedLeague, joined: number, rejoin: boolean, invite: boolean]>([
  ['with room', pyramid, 2, true, true],
  ['with all squads of the user', pyramid, 20, false, true],
  [
    'with the maximum of squads per user',
    { ...pyramid, winning_amount_splitup: { multipleEntryAllowed: true, multipleEntries: 6 } },
    6,
    false,
    true,
  ],
  ['without free slots', { ...pyramid, total_count: 100 }, 2, false, false],
  ['with unlimited slots', { ...pyramid, max_limit: 'unlimited' }, 2, true, true],
  ['with one squad per user', { ...pyramid, winning_amount_splitup: {} }, 1, false, true],
  ['for two users', { ...duel, total_count: 1 }, 1, false, true],
  ['for revivals', revival, 1, false, false],
  ['that was cancelled', { ...pyramid, is_cancelled: true }, 2, false, false],
])('buttons before the start in a league %s', (_case, league, joined, rejoin, invite) => {
  expect([canRejoin(league, joined), canInvite(league)]).toEqual([rejoin, invite]);
});

test('adjustable and unlimited leagues grow with the number of squads', () => {
  expect(growsWithSquads(pyramid)).toBe(false);
  expect(growsWithSquads({ ...pyramid, max_limit: 'unlimited' })).toBe(true);
  expect(growsWithSquads({ ...duel, winning_amount_splitup: { winnings_adjustable: true } })).toBe(
    true,
  );
});
