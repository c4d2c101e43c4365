import { formatIndianCurrency } from '../../../core/format/currency';
import { orZero, toNumber } from '../../../core/lists';
import type { JoinedLeague } from '../../../core/records/league';
import {
  calculateGrowingPrize,
  calculateRevivalPrize,
  getMultiplierPrize,
  hasGrown,
  subtractPlatformFee,
} from '../../leagues/leaguescomponent/card/leagueLabels';

type Status = string | undefined;

/** Returns NaN for values such as "unlimited", so that every comparison with them is false. */
export const toWholeRupees = (value?: number | string): number => Math.floor(toNumber(value));

function getPrivateLeaguePrize(league: JoinedLeague, status: Status): number {
  const { winning_amount: stated, total_count: count, league_type: type } = league;
  const sharesPool = toNumber(count) > 2 ? type === 'winner_takes_all' : true;
  return stated === 'unlimited' && sharesPool
    ? calculateGrowingPrize(league, status, true)
    : Number(stated);
}

function getPrize(league: JoinedLeague): number {
  const { entry_fee, total_count, winning_amount_splitup: splitup = {} } = league;
  if (league.league_type !== 'pyramid' || league.max_limit !== 'unlimited') {
    return toWholeRupees(getMultiplierPrize(league) ?? league.winning_amount);
  }
  const fee = toNumber(entry_fee);
  return splitup.revival_league
    ? calculateRevivalPrize(fee, splitup)
    : subtractPlatformFee(toNumber(total_count), fee);
}

/** True if the league started with free slots, and pays adjusted prizes. */
function isAdjusted(league: JoinedLeague, status: Status): boolean {
  const { max_limit: limit, total_count, winning_amount_splitup: splitup = {} } = league;
  const count = toNumber(total_count);
  if (status === 'upcoming' || !(count < toNumber(limit)) || !league.adjusted_winning_amount) {
    return false;
  }
  if (league.league_type === 'head_to_head') return toNumber(limit) >= 3;
  return (
    league.league_type === 'pyramid' &&
    !!splitup.winnings_adjustable &&
    count >= toNumber(splitup.minimum_entries)
  );
}

interface PrizeLine {
  text: string;
  /** An amount that no longer applies. */
  old?: string;
  /** The amount that replaces `old`. */
  adjusted?: string;
}

/** Returns undefined for private leagues without a prize. */
export function getPrizeLine(league: JoinedLeague, status: Status): PrizeLine | undefined {
  const { league_type: type, winning_amount: stated } = league;
  const amount = getPrize(league);
  if (isAdjusted(league, status)) {
    const old = Number.isNaN(amount) ? undefined : `₹${amount}`;
    return { text: 'Win', old, adjusted: `₹${toWholeRupees(league.adjusted_winning_amount)}` };
  }
  if (type === 'winner_takes_all') {
    const pool = toWholeRupees(getPrivateLeaguePrize(league, status));
    return pool === 0 ? undefined : { text: `Win ₹${pool}` };
  }
  const grown = toWholeRupees(league.winning_amount_splitup?.totalWinningAmount);
  if (type !== 'all_star' && hasGrown(league) && grown > 0) {
    const old = formatIndianCurrency(stated ?? 0, true);
    return { text: `Win ₹${formatIndianCurrency(grown)}`, old };
  }
  // The amount is not known yet.
  if (type === 'all_star' || Number.isNaN(amount)) return { text: 'Win Big' };
  return { text: amount === 0 ? 'Free League' : `Win ₹${amount}` };
}

export function getEntryLine(league: JoinedLeague, status: Status): string {
  if (getPrivateLeaguePrize(league, status) === 0) return 'Practice League';
  const fee = orZero(league.entry_fee);
  return fee === 0 ? 'Free entry' : `Entry ₹ ${fee} `;
}

/** Returns what an adjustable league would pay if it started now. */
export function getCurrentWinnings(league: JoinedLeague): number {
  const fee = toNumber(league.entry_fee);
  const full = toNumber(league.max_limit) * fee;
  const rake = Math.floor(full - toNumber(league.winning_amount)) / full;
  const fees = toNumber(league.total_count) * fee;
  return Math.floor(fees - fees * rake);
}
