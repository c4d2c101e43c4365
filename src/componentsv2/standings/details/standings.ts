import { sumRupees } from '../../../core/format/rupees';
import { toNumber } from '../../../core/lists';
import { sameId, type Id } from '../../../core/records/id';
import type { JoinedLeague, LeagueEntry } from '../../../core/records/league';
import type { MatchData, MatchStatus } from '../../../core/records/match';
import { getLastWinningRank } from '../joined/leagueResults';

/** Returns the last word of the squad's name: "12" for "Squad 12". */
export const getSquadNumber = ({ team_name: name = '' }: LeagueEntry): string =>
  name.split(' ').at(-1) ?? '';

interface Outcome {
  /** "Won" or "Refunded". Undefined for XP and coupons. */
  label?: string;
  value: string;
}

export function getEntryOutcome(entry: LeagueEntry): Outcome | undefined {
  const { won_amount: amount = 0, xp_earned: xp = 0, promo_code_id: coupon } = entry;
  if (amount > 0) {
    return { label: entry.is_won ? 'Won' : 'Refunded', value: `₹${Math.floor(amount)}` };
  }
  if (xp) return { value: `${Math.floor(xp)}xp` };
  return coupon ? { value: 'Coupon' } : undefined;
}

/** Returns 0 before the start of the match. */
export const getLastHighlightedRank = (league: JoinedLeague, matchStatus?: MatchStatus): number =>
  matchStatus === 'upcoming' || league.is_cancelled ? 0 : getLastWinningRank(league);

/** True if the league shows a comparison of its two squads instead of standings. */
export const isDuel = (league: JoinedLeague, matchStatus?: MatchStatus): boolean =>
  league.league_type === 'head_to_head' &&
  toNumber(league.max_limit) === 2 &&
  !league.is_cancelled &&
  matchStatus !== 'upcoming' &&
  (league.leaderboard?.length ?? 0) > 1;

/** True if the match is over, but its points are not final. */
export const isInReview = (match?: MatchData): boolean =>
  match?.match_status === 'completed' && match.is_points_verified === false && !!match.in_review;

/** True if all users of a head-to-head league have rank 1. */
export const isTied = (league: JoinedLeague): boolean =>
  league.league_type === 'head_to_head' &&
  countFirstRanks(league) > 0 &&
  countFirstRanks(league) === toNumber(league.max_limit);

export const countFirstRanks = ({ league_type, leaderboard = [] }: JoinedLeague): number =>
  league_type === 'head_to_head' ? leaderboard.filter(({ rank }) => rank === 1).length : 0;

const ownEntries = ({ leaderboard = [] }: JoinedLeague, userId?: Id): LeagueEntry[] =>
  leaderboard.filter((entry) => sameId(entry.user_id, userId));

/** Returns `joined_squad_ids` if the loaded standings contain no squad of the user. */
export function getEnteredSquadIds(league: JoinedLeague, userId?: Id): Id[] {
  const listed = ownEntries(league, userId).flatMap(({ id }) => id ?? []);
  return listed.length > 0 ? listed : (league.joined_squad_ids ?? []);
}

/** Sums over the user's squads in a league. Empty until the match is completed. */
export interface Winnings {
  won: number;
  refunded: number;
  xp: number;
  /** Ids of promo codes. */
  coupons: Id[];
}

const sumOf = (entries: readonly LeagueEntry[], of: (entry: LeagueEntry) => number | undefined) =>
  sumRupees(...entries.map((entry) => of(entry) ?? 0));

export function getWinnings(
  league: JoinedLeague,
  userId?: Id,
  matchStatus?: MatchStatus,
): Winnings {
  if (matchStatus !== 'completed') return { won: 0, refunded: 0, xp: 0, coupons: [] };
  const own = ownEntries(league, userId);
  const otherPrizes = league.league_type === 'all_star' ? own : [];
  // Some of the user's squads may be below the loaded standings.
  const areAllLoaded = own.length >= (league.total_joined_squads || 1);
  const { won_amount: won = 0, refunded_amount: refunded = 0 } = league;
  return {
    won: areAllLoaded ? sumOf(own, ({ is_won, won_amount }) => (is_won ? won_amount : 0)) : won,
    refunded: areAllLoaded
      ? sumOf(own, ({ is_won, won_amount }) => (is_won ? 0 : won_amount))
      : refunded,
    xp: sumOf(otherPrizes, ({ xp_earned }) => xp_earned),
    coupons: otherPrizes.flatMap(({ promo_code_id: coupon }) => coupon || []),
  };
}
