import { toNumber } from '../../../core/lists';
import { sameId, type Id } from '../../../core/records/id';
import type { JoinedLeague, LeagueEntry } from '../../../core/records/league';
import type { MatchData, MatchStatus } from '../../../core/records/match';
import { sumRupees } from '../../../core/rupees';
import { getLastWinningRank } from '../joined/leagueResults';

/** The number of a squad, which its name ends with. */
export const getSquadNumber = ({ team_name: name = '' }: LeagueEntry): string =>
  name.split(' ').at(-1) ?? '';

/** What a squad has brought its owner. */
interface Outcome {
  /** "Won" or "Refunded", of money alone. */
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

/** Which ranks the standings mark as winning: none before the start. */
export const getLastHighlightedRank = (league: JoinedLeague, matchStatus?: MatchStatus): number =>
  matchStatus === 'upcoming' || league.is_cancelled ? 0 : getLastWinningRank(league);

/** Two squads against each other, which are compared instead of listed once both are there. */
export const isDuel = (league: JoinedLeague, matchStatus?: MatchStatus): boolean =>
  league.league_type === 'head_to_head' &&
  toNumber(league.max_limit) === 2 &&
  !league.is_cancelled &&
  matchStatus !== 'upcoming' &&
  (league.leaderboard?.length ?? 0) > 1;

/** The match is over, but not yet who has won. */
export const isInReview = (match?: MatchData): boolean =>
  match?.match_status === 'completed' && match.is_points_verified === false && !!match.in_review;

/** Everybody is first. */
export const isTied = (league: JoinedLeague): boolean =>
  league.league_type === 'head_to_head' &&
  countFirstRanks(league) > 0 &&
  countFirstRanks(league) === toNumber(league.max_limit);

export const countFirstRanks = ({ league_type, leaderboard = [] }: JoinedLeague): number =>
  league_type === 'head_to_head' ? leaderboard.filter(({ rank }) => rank === 1).length : 0;

const ownEntries = ({ leaderboard = [] }: JoinedLeague, userId?: Id): LeagueEntry[] =>
  leaderboard.filter((entry) => sameId(entry.user_id, userId));

/** The user's squads in the league, as far as anything tells them. */
export function getEnteredSquadIds(league: JoinedLeague, userId?: Id): Id[] {
  const listed = ownEntries(league, userId).flatMap(({ id }) => id ?? []);
  return listed.length > 0 ? listed : (league.joined_squad_ids ?? []);
}

/** What the user's squads have brought in a league, once the match is over. */
export interface Winnings {
  won: number;
  refunded: number;
  xp: number;
  /** Promo codes. */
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
  // Of many squads, some may stand further down than the standings were loaded.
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
