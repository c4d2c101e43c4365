/*
 * Builds the set of leagues that a match offers, as plans with records and squad counts but no
 * ids. Small builders, one per kind of league, fill in fee, slots, prize and rules, mostly on top
 * of pyramid(). leaguePlans() then picks the match's offer and draws the squad counts from the
 * random source it is given.
 */
import { type Random, randomInt } from '../random';
import { hour } from '../time';
import { payoutShare, percentageRows, prizeRows } from './prizes';
import type { LeagueRecord, PrizeRules } from './winnings';

/** A league with its number of squads, now and at the start of the match. */
export interface LeaguePlan {
  /**
   * The ids and the invite code are left out because a plan belongs to no match yet.
   */
  record: Omit<LeagueRecord, 'id' | 'match_id' | 'referral_code'>;
  entries: number;
  /**
   * Never lower than entries, since squads are only added before the start.
   */
  atStart: number;
}

/**
 * Free entries and bonus cash. The lists contain positions of a user's squads: with [3], the third
 * squad is free.
 */
interface Offers {
  elastic?: number[];
  mega?: number[];
  super?: number[];
  /**
   * Copied to squadsWithBonus in the mega league's rules.
   */
  withBonus?: number;
}

/** Consecutive matches use different ones. */
const offers: readonly Offers[] = [
  { elastic: [3], mega: [5, 10], super: [1], withBonus: 1 },
  { elastic: [2, 3], mega: [6, 7, 8, 9, 10] },
  {},
  { mega: [9, 10], withBonus: 2 },
];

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

/**
 * Prize for a league with this many paying squads, rounded down to whole rupees. It is 0 for free
 * leagues.
 */
const prizeOf = (fee: number, entries: number): number => Math.floor(fee * entries * payoutShare);

/** Pays the best squads. The number of slots is fixed. */
function pyramid(
  fee: number,
  slots: number,
  winners: number,
  rules: PrizeRules = {},
  prize = prizeOf(fee, slots),
) {
  // One more squad than there are winners must join, so 20 winners need 21 squads. The given rules
  // are spread last and can replace any of these defaults, as the new-user league does with its
  // entry limits.
  return league('pyramid', fee, slots, prize, {
    breakup: prizeRows(prize, winners),
    totalWinners: winners,
    minimum_entries: winners + 1,
    multipleEntryAllowed: true,
    multipleEntries: 6,
    ...rules,
  });
}

/** The prizes grow with the number of squads. */
const unlimited = (fee: number, winners: number) =>
  league('pyramid', fee, 'unlimited', 'unlimited', {
    breakup: percentageRows(winners),
    totalWinners: winners,
    minimum_entries: winners + 1,
    multipleEntryAllowed: true,
    multipleEntries: 11,
  });

/** The best squad gets everything. */
const battle = (size: number, fee: number) =>
  league('head_to_head', fee, size, prizeOf(fee, size), {
    totalWinners: 1,
    winnings_adjustable: size > 2,
    multipleEntryAllowed: false,
  });

/**
 * The prize is the fee times the multiplier: ₹50 in a times-4 league gives 200. Leagues under ₹100
 * also let one squad use bonus cash.
 */
const multiplier = (kind: string, fee: number, times: number) =>
  league(kind, fee, 'unlimited', fee * times, {
    minimum_entries: 8,
    multipleEntryAllowed: true,
    multipleEntries: 4,
    ...(fee < 100 && { squadsWithBonus: 1 }),
  });

function allStar(fee: number) {
  // Worked out from the 16 squads needed to run, not from the 30 slots, so the prize is covered
  // even at the minimum. Further squads do not raise it.
  const prize = prizeOf(fee, 16);
  // Three kinds of prize follow each other: money for five winners, then a coupon for ranks 6 to
  // 8, then 100 XP for ranks 9 to 15. That adds up to totalWinners = 15, one fewer than
  // minimum_entries. Change these numbers together.
  const paid = prizeRows(prize, 5).map((row) => ({ ...row, type: 'amount' as const }));
  const coupon = { from: 6, to: 8, payout: 0, type: 'coupon' as const };
  const xp = { from: 9, to: 15, payout: 0, type: 'xp' as const, xp: 100 };
  return league('all_star', fee, 30, prize, {
    breakup: [...paid, coupon, xp],
    totalWinners: 15,
    minimum_entries: 16,
    isConfirmed: true,
    multipleEntryAllowed: true,
    multipleEntries: 3,
  });
}

/**
 * The prize of 500 has to be given, because a fee of 0 would make the computed prize 0.
 */
const newUserLeague = () =>
  pyramid(
    0,
    60,
    20,
    { new_user_league: true, isConfirmed: true, multipleEntries: 1, multipleEntryAllowed: false },
    500,
  );

/** 60% of the squads win. */
const revival = () =>
  league('pyramid', 25, 'unlimited', 'unlimited', {
    revival_league: true,
    winning_amount_percent: 1.4,
    winners_percent: 60,
    totalWinners: 6,
    minimum_entries: 10,
    multipleEntryAllowed: true,
    multipleEntries: 6,
  });

/** Accepts more squads than slots, and then pays higher prizes. */
const elastic = (fee: number, slots: number, rules?: PrizeRules) =>
  pyramid(fee, slots, Math.floor(slots * 0.3), {
    is_expandable: true,
    isConfirmed: true,
    ...rules,
  });

const mega = (
  startsAt: number,
  isBigMatch: boolean,
  { mega: nthFreeSquads, withBonus }: Offers,
) => {
  // Offer fields are added only when the match's offer has them. The free squads expire half an
  // hour before the planned start.
  const rules = {
    is_mega_league: true,
    isConfirmed: true,
    nft_reward: true,
    multipleEntries: 11,
    ...(withBonus && { squadsWithBonus: withBonus }),
    ...(nthFreeSquads && {
      nthFreeSquads,
      offer_ends_at: new Date(startsAt - hour / 2).toISOString(),
    }),
  };
  // Big matches have a fixed prize of 1,000,000 against at most 59 * 20,000 = 1,180,000 in fees.
  // Other matches derive the prize from 150 slots.
  return isBigMatch ? pyramid(59, 20_000, 600, rules, 1_000_000) : pyramid(59, 150, 50, rules);
};

/**
 * About 30% of the slots win, rounded down: 14 slots give 4 winners and therefore a minimum of 5
 * squads. If more than that join but slots stay empty, the prize shrinks at the start.
 */
const adjustable = (fee: number, slots: number, rules?: PrizeRules) =>
  pyramid(fee, slots, Math.floor(slots * 0.3), { winnings_adjustable: true, ...rules });

/**
 * blogger_name is also what the blogger league route searches for.
 */
const blogger = () =>
  adjustable(29, 25, {
    blogger_name: 'Gully Gyaan',
    blogger_league_description: "Gully Gyaan's League",
  });

interface Occasion {
  id: number;
  startsAt: number;
  /** True for matches with thousands of squads and a prize of ₹10 lakh. */
  isBigMatch: boolean;
}

/** Creates every type of league that a match offers. */
export function leaguePlans(random: Random, { id, startsAt, isBigMatch }: Occasion): LeaguePlan[] {
  // The remainder picks the offer, so match 5 gets the one at index 1, and the cycle repeats after
  // the last offer.
  const offer = offers[id % offers.length]!;
  const free = (nthFreeSquads?: number[]) => nthFreeSquads && { nthFreeSquads };
  /** Some leagues fill up until the match starts, others hardly change. */
  const planWith = (entries: number, record: LeaguePlan['record']): LeaguePlan => {
    // A league without a limit can at most double its squads before the start.
    const room = record.max_limit === 'unlimited' ? entries : record.max_limit - entries;
    // The cap at 1 means that a draw of two thirds or more fills the league completely.
    const share = Math.min(1, random() * 1.5);
    // With 18 of 30 slots taken and a share of 0.5, the room of 12 adds 6, so atStart is 24.
    // Math.max covers expandable leagues that already have more squads than slots, where the room
    // is negative.
    return { record, entries, atStart: entries + Math.max(0, Math.round(room * share)) };
  };
  // Varies the number by up to 20% either way, so 25 becomes 20 to 30.
  const planWithAbout = (entries: number, record: LeaguePlan['record']) =>
    planWith(Math.round(entries * (0.8 + random() * 0.4)), record);
  // At least one squad is waiting and one slot is free at first. With two slots both bounds are 1.
  const battles = (size: number, fees: readonly number[]): LeaguePlan[] =>
    fees.map((fee) => planWith(randomInt(random, 1, size - 1), battle(size, fee)));

  // All plans draw from the same random source in turn, so adding or moving one changes the
  // numbers of those after it.
  return [
    planWithAbout(25, newUserLeague()),
    planWithAbout(18, revival()),
    planWithAbout(25, elastic(49, 50, free(offer.elastic))),
    planWithAbout(40, elastic(29, 30)),
    planWithAbout(isBigMatch ? 1500 : 95, mega(startsAt, isBigMatch, offer)),
    planWith(0, adjustable(499, 10)),
    planWithAbout(9, adjustable(149, 14)),
    planWithAbout(16, adjustable(75, 24, free(offer.super))),
    planWith(19, adjustable(39, 20)),
    planWithAbout(24, adjustable(19, 30)),
    planWithAbout(12, blogger()),
    planWithAbout(20, unlimited(99, 8)),
    planWithAbout(30, unlimited(15, 10)),
    planWithAbout(12, allStar(99)),
    planWithAbout(18, allStar(49)),
    ...battles(2, [1000, 500, 250, 100, 50, 25, 10]),
    ...battles(3, [100, 20]),
    ...battles(4, [150, 25]),
    ...battles(6, [200, 30]),
    ...[200, 50, 10].flatMap((fee) => [
      planWithAbout(12, multiplier('double_your_money', fee, 2)),
      planWithAbout(10, multiplier('hit_a_four', fee, 4)),
      planWithAbout(9, multiplier('hit_a_six', fee, 6)),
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
