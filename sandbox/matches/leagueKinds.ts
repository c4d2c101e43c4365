import { hour } from '../time';
import { between, type Random } from '../random';
import type { LeagueRecord, PrizeRules } from './winnings';
import { payoutShare, percentageRows, prizeRows } from './prizes';

/** A league to open, and how many others are in it before the user comes. */
export interface LeaguePlan {
  record: Omit<LeagueRecord, 'id' | 'match_id' | 'referral_code'>;
  entries: number;
}

const league = (
  league_type: string,
  entry_fee: number,
  max_limit: LeagueRecord['max_limit'],
  winning_amount: LeagueRecord['winning_amount'],
  winning_amount_splitup: LeagueRecord['winning_amount_splitup'],
): LeaguePlan['record'] => ({
  league_type,
  entry_fee,
  max_limit,
  winning_amount,
  total_count: 0,
  winning_amount_splitup,
});

const prizeOf = (fee: number, entries: number): number => Math.floor(fee * entries * payoutShare);

/** Prizes for the best of a fixed number of slots. */
function pyramid(
  fee: number,
  slots: number,
  winners: number,
  rules: PrizeRules = {},
  prize = prizeOf(fee, slots),
) {
  return league('pyramid', fee, slots, prize, {
    breakup: prizeRows(prize, winners),
    totalWinners: winners,
    minimum_entries: winners + 1,
    multipleEntryAllowed: true,
    multipleEntries: 6,
    ...rules,
  });
}

/** More players, more winnings. */
const infinity = (fee: number, winners: number) =>
  league('pyramid', fee, 'unlimited', 'unlimited', {
    breakup: percentageRows(winners),
    totalWinners: winners,
    minimum_entries: winners + 1,
    multipleEntryAllowed: true,
    multipleEntries: 11,
  });

/** All against each other, and the best takes everything. */
const battle = (size: number, fee: number) =>
  league('head_to_head', fee, size, prizeOf(fee, size), {
    totalWinners: 1,
    winnings_adjustable: size > 2,
    multipleEntryAllowed: false,
  });

const multiplier = (kind: string, fee: number, times: number) =>
  league(kind, fee, 'unlimited', fee * times, {
    minimum_entries: 8,
    multipleEntryAllowed: true,
    multipleEntries: 4,
    ...(fee < 100 && { squadsWithBonus: 1 }),
  });

function allStar(fee: number) {
  const prize = prizeOf(fee, 16);
  const paid = prizeRows(prize, 5).map((row) => ({ ...row, type: 'amount' as const }));
  const xp = { from: 6, to: 15, payout: 0, type: 'xp' as const, xp: 100 };
  return league('all_star', fee, 30, prize, {
    breakup: [...paid, xp],
    totalWinners: 15,
    minimum_entries: 16,
    isConfirmed: true,
    multipleEntryAllowed: true,
    multipleEntries: 3,
  });
}

const welcome = () =>
  pyramid(
    0,
    60,
    20,
    { new_user_league: true, isConfirmed: true, multipleEntries: 1, multipleEntryAllowed: false },
    500,
  );

/** More than half of them win. */
const revival = () =>
  league('pyramid', 25, 'unlimited', 'unlimited', {
    revival_league: true,
    winning_amount_percent: 1.4,
    winners_percent: 60,
    minimum_entries: 10,
    multipleEntryAllowed: true,
    multipleEntries: 6,
  });

/** Goes on taking squads when it is full, and pays more then. */
const elastic = (fee: number, slots: number, rules?: PrizeRules) =>
  pyramid(fee, slots, Math.floor(slots * 0.3), {
    is_expandable: true,
    isConfirmed: true,
    ...rules,
  });

const mega = (startsAt: number) =>
  pyramid(59, 150, 50, {
    is_mega_league: true,
    isConfirmed: true,
    nft_reward: true,
    multipleEntries: 11,
    nthFreeSquads: [5, 10],
    squadsWithBonus: 1,
    offer_ends_at: new Date(startsAt - hour / 2).toISOString(),
  });

const adjustable = (fee: number, slots: number, rules?: PrizeRules) =>
  pyramid(fee, slots, Math.floor(slots * 0.3), { winnings_adjustable: true, ...rules });

const blogger = () =>
  adjustable(29, 25, {
    blogger_name: 'Gully Gyaan',
    blogger_league_description: "Gully Gyaan's League",
  });

/** Every kind of league that a match offers. */
export function leaguePlans(random: Random, startsAt: number): LeaguePlan[] {
  const holding = (entries: number, record: LeaguePlan['record']): LeaguePlan => ({
    record,
    entries: Math.round(entries * (0.8 + random() * 0.4)),
  });
  const battles = (size: number, fees: readonly number[]): LeaguePlan[] =>
    fees.map((fee) => ({ record: battle(size, fee), entries: between(random, 1, size - 1) }));

  return [
    holding(25, welcome()),
    holding(18, revival()),
    holding(25, elastic(49, 50, { nthFreeSquads: [3] })),
    holding(40, elastic(29, 30)),
    holding(95, mega(startsAt)),
    holding(6, adjustable(499, 10)),
    holding(9, adjustable(149, 14)),
    holding(16, adjustable(75, 24)),
    holding(15, adjustable(39, 20)),
    holding(24, adjustable(19, 30)),
    holding(12, blogger()),
    holding(20, infinity(99, 8)),
    holding(30, infinity(15, 10)),
    holding(12, allStar(99)),
    holding(18, allStar(49)),
    ...battles(2, [1000, 500, 250, 100, 50, 25, 10]),
    ...battles(3, [100, 20]),
    ...battles(4, [150, 25]),
    ...battles(6, [200, 30]),
    ...[200, 50, 10].flatMap((fee) => [
      holding(12, multiplier('double_your_money', fee, 2)),
      holding(10, multiplier('hit_a_four', fee, 4)),
      holding(9, multiplier('hit_a_six', fee, 6)),
    ]),
  ];
}

/** The tabs of the league screen, in their order. */
export const leagueTypes = [
  'pyramid',
  'h2h',
  'head_to_head',
  'multiplier',
  'all_star',
  'rival_leagues',
];
