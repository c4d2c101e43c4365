import { formatIndianCurrency } from '../../../../core/format/currency';
import { roundToPaise } from '../../../../core/format/rupees';
import { countWinners } from '../../../../core/leagues/countWinners';
import { orZero, toNumber } from '../../../../core/lists';
import type { League, WinningAmountSplitup } from '../../../../core/records/league';

type Status = string | undefined;

/** 15% of the entry fees are not paid out. */
export const subtractPlatformFee = (entries: number, fee: number): number =>
  Math.floor(entries * fee * 0.85);

/** Each winner of a revival league gets the same multiple of the entry fee. */
export const calculateRevivalPrize = (fee: number, splitup: WinningAmountSplitup): number =>
  // Without rounding, 1.4 * 45 is 62.99999999999999, so the prize would be a rupee too low.
  Math.floor(roundToPaise(fee * toNumber(splitup.winning_amount_percent)));

function readLeague(league: League) {
  return {
    kind: league.league_type,
    splitup: league.winning_amount_splitup ?? {},
    fee: orZero(league.entry_fee),
    count: orZero(league.total_count),
    isOpenEnded: league.max_limit === 'unlimited',
    isGrowing: league.winning_amount === 'unlimited',
  };
}

/**
 * Returns the prize of a private league whose prize grows with each entry. Before the start, it
 * counts the entry that the user is about to make, or at least one opponent if the user has joined.
 */
export function calculateGrowingPrize(
  league: League,
  matchStatus: Status,
  hasJoined = orZero(league.total_joined_squads) > 0,
): number {
  const { fee, count } = readLeague(league);
  if (matchStatus !== 'upcoming') return subtractPlatformFee(count, fee);
  return subtractPlatformFee(hasJoined ? Math.max(2, count) : count + 1, fee);
}

/** Returns the prize of a league with one winner. */
export function privateWinAmount(league: League, matchStatus: Status): number {
  const { kind, fee, count, isOpenEnded, isGrowing } = readLeague(league);
  const takesAll = kind === 'winner_takes_all';
  const fixedPrize = orZero(league.winning_amount);

  if (takesAll && fee === 0) return 0;
  if (count > 2 && takesAll && !isOpenEnded && !isGrowing) return fixedPrize;
  if (count <= 2 && !isGrowing) return fixedPrize;
  return isGrowing
    ? calculateGrowingPrize(league, matchStatus)
    : subtractPlatformFee(count + 1, fee);
}

const multiples: Record<string, number | undefined> = {
  double_your_money: 2,
  hit_a_four: 4,
  hit_a_six: 6,
};

/** Returns the prize per winner in leagues that pay a fixed multiple of the fee. */
export const getMultiplierPrize = (league: League): number | undefined => {
  const multiple = multiples[league.league_type ?? ''];
  return multiple && multiple * readLeague(league).fee;
};

/** Returns an amount in rupees, or a word such as "unlimited". */
export function winAmount(league: League, matchStatus: Status): number | string | undefined {
  const { kind, splitup, fee, count, isOpenEnded, isGrowing } = readLeague(league);
  if (kind === 'pyramid' && isOpenEnded && isGrowing) {
    if (splitup.revival_league) return calculateRevivalPrize(fee, splitup);
    const isAdjusted = splitup.winnings_adjustable && count >= toNumber(splitup.minimum_entries);
    if (matchStatus !== 'upcoming' && isAdjusted) return league.adjusted_winning_amount;
    return subtractPlatformFee(count, fee);
  }
  if (kind === 'all_star') return 'Win Big';
  return getMultiplierPrize(league) ?? league.winning_amount;
}

/** True if the league takes place even without further entries. */
export function isConfirmed(league: League): boolean {
  const { splitup, count, isGrowing } = readLeague(league);
  if (splitup.isConfirmed) return true;
  const { minimum_entries: minimum } = splitup;
  return isGrowing && (count >= toNumber(minimum) || (!minimum && count >= 2));
}

/**
 * True if the league has more squads than planned, which raises the prize. An increase of 0%
 * counts, too.
 */
export const hasGrown = ({ winning_amount_splitup: splitup }: League): boolean =>
  splitup?.extraWinningsPercentage !== undefined;

export interface PrizeLabel {
  text: string;
  /** The announced prize, if `adjusted` replaces it. */
  oldPrize?: string;
  adjusted?: string;
  /** The prize grows with every entry. */
  isRising?: boolean;
}

const formatRupees = (amount: number | string): string => formatIndianCurrency(amount, true);

/** Shows "Big" for unknown amounts. */
const formatPrize = (amount: number | string | undefined): string =>
  toNumber(amount) ? formatRupees(amount!) : 'Big';

/**
 * Returns the prize on a league's card. Undefined for kinds of leagues that have their own card.
 */
export function getPrizeLabel(league: League, matchStatus: Status): PrizeLabel | undefined {
  const { kind, splitup, isOpenEnded } = readLeague(league);
  if (kind === 'all_star') return { text: 'Win  Big' };
  if (kind === 'winner_takes_all') {
    const pool = privateWinAmount(league, matchStatus);
    return { text: pool === 0 ? 'Free League' : `Win ${formatRupees(pool)}` };
  }
  if (kind !== 'pyramid') return undefined;

  const prize = winAmount(league, matchStatus);
  const isRising = isOpenEnded && toNumber(prize) > 0 && !splitup.revival_league;
  const { adjusted_winning_amount: adjusted } = league;
  return splitup.winnings_adjustable && adjusted && adjusted !== prize
    ? { text: 'Win', oldPrize: formatPrize(prize), adjusted: `₹${adjusted}`, isRising }
    : { text: `Win ${formatPrize(prize)}`, isRising };
}

/** Like `getPrizeLabel`, for leagues to which the user was invited. */
export function getInvitationPrizeLabel(league: League, matchStatus: Status): string {
  const { kind, fee, isGrowing } = readLeague(league);
  const { winning_amount: fixedPrize } = league;
  if (!isGrowing) {
    const isFree = fee === 0 && kind !== 'blogger_contest' && !toNumber(fixedPrize);
    return isFree ? 'Free League' : `Win ₹${fixedPrize ?? 0}`;
  }
  if (kind === 'auto_scaling') return 'Win Jackpot';
  if (kind === 'winner_takes_all') {
    return fee === 0 ? 'Free League' : `Win ₹${calculateGrowingPrize(league, 'upcoming')}`;
  }
  return `Win ${kind === 'pyramid' ? 'Big' : formatPrize(winAmount(league, matchStatus))}`;
}

/** Returns the number of winners, or for revival leagues their share: "60%". */
export function formatWinnersCount(league: League): string {
  const { kind, splitup, count, isGrowing } = readLeague(league);
  const { minimum_entries: minimum, revival_league: isRevival } = splitup;
  const total = countWinners(splitup);
  const hasSeveralWinners =
    kind === 'winner_takes_all' && isGrowing
      ? minimum !== 0 && count >= toNumber(minimum)
      : total !== 0;
  const winners = hasSeveralWinners && (isRevival ? splitup.winners_percent : total);
  if (!winners) return '1';
  return isRevival ? `${winners}%` : String(winners);
}

/** Texts such as "unlimited" mean that there is no limit. */
const isLimited = (maxLimit: League['max_limit']): boolean => !Number.isNaN(toNumber(maxLimit));

/** "9 Left", or "9 Filled" if the league has no limit. */
export const formatSlotsLeft = (maxLimit: League['max_limit'], totalCount = 0): string =>
  isLimited(maxLimit) ? `${toNumber(maxLimit) - totalCount} Left` : `${totalCount} Filled`;

/**
 * Returns the width of the bar in percent. Up to 90% of the slots, the bar looks emptier than it
 * is.
 */
export function getSlotsBar(maxLimit: League['max_limit'], totalCount = 0) {
  if (!isLimited(maxLimit)) return { width: 50, isNearlyFull: false };
  const filled = Math.floor((totalCount / toNumber(maxLimit)) * 100);
  const width = getBarWidth(filled);
  return { width, isNearlyFull: width >= 90 };
}

function getBarWidth(filled: number): number {
  if (filled <= 80) return filled * 0.75;
  if (filled < 90) return filled * 0.75 + 10;
  if (filled === 90) return 80;
  return filled < 100 ? filled * 0.75 + 23.75 : 100;
}
