import { isMultiplier } from '../../../core/leagueLists';
import { toNumber } from '../../../core/lists';
import type { JoinedLeague, League } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import { slotsFill } from '../../leagues/leaguescomponent/card/leagueLabels';
import { plainKind, type LeagueKind } from '../../leagues/leaguescomponent/info/leagueKind';
import { floor } from './prizeLines';

/** Which picture a league has. */
export function leaguePicture(league: League): LeagueKind | 'private' | undefined {
  const { league_type: type, winning_amount_splitup: splitup = {} } = league;
  if (splitup.new_user_league) return 'welcome';
  if (type === 'winner_takes_all') return 'private';
  if (type === 'pyramid') {
    if (splitup.is_expandable) return 'elastic';
    if (splitup.revival_league) return 'revival';
    if (splitup.is_mega_league) return 'mega';
  }
  return plainKind(league);
}

/** How far the bar of the slots is filled, in percent. */
export function joinedSlotsFill(league: League) {
  const { league_type: type, max_limit: limit, total_count } = league;
  if (isMultiplier(league)) return slotsFill('unlimited');
  if (type === 'pyramid' || limit === 'unlimited') return slotsFill(limit, total_count);
  const width = Math.floor((toNumber(total_count) / toNumber(limit)) * 100);
  return { width, isNearlyFull: width >= 90 };
}

const hasManyWinners = ({ league_type: type = '' }: League): boolean =>
  ['pyramid', 'winner_takes_all', 'all_star'].includes(type);

/** How many win, as the card's tile says it: "60%" of a revival league. Most kinds have no tile. */
export function winnersLabel(league: League): string | undefined {
  const { league_type: type, winning_amount_splitup: splitup = {} } = league;
  const { totalWinners, minimum_entries: minimum } = splitup;
  if (type === 'pyramid' || type === 'all_star') {
    const { revival_league: isRevival, winners_percent: share } = splitup;
    if (!totalWinners || (isRevival && !share)) return '1';
    return isRevival ? `${share}%` : String(totalWinners);
  }
  if (type === 'head_to_head') {
    return Number(league.winning_amount) === 0 ? undefined : String(totalWinners || 1);
  }
  if (type !== 'winner_takes_all') return undefined;
  // One takes all that came in, unless enough came for more prizes.
  const isShared =
    league.winning_amount !== 'unlimited' ||
    (!!minimum && toNumber(league.total_count) >= toNumber(minimum));
  return String((isShared && totalWinners) || 1);
}

/** The rank is among those that win. */
export function isPaidRank(league: JoinedLeague, matchStatus?: MatchStatus): boolean {
  const { rank = NaN, total_count, winning_amount_splitup: splitup = {} } = league;
  const count = toNumber(total_count);
  if (league.league_type === 'winner_takes_all') {
    const isAlone = count <= toNumber(splitup.minimum_entries);
    return (
      matchStatus !== 'upcoming' && league.winning_amount === 'unlimited' && isAlone && rank === 1
    );
  }
  if (!hasManyWinners(league) || !splitup.totalWinners) return rank <= 1;
  const isShare = splitup.revival_league;
  const winners = isShare
    ? (count * toNumber(splitup.winners_percent)) / 100
    : splitup.totalWinners;
  return rank <= winners;
}

/** A head-to-head league in which everybody may have the first rank. */
export interface Tie {
  /** How many have it, of how many slots. */
  rankOneteams?: number;
  leagueMaxLimit?: League['max_limit'];
}

function refundOf(league: JoinedLeague, { rankOneteams, leagueMaxLimit }: Tie): number {
  const isTied =
    league.league_type === 'head_to_head' &&
    !!rankOneteams &&
    rankOneteams === toNumber(leagueMaxLimit) &&
    floor(league.won_amount) > 0;
  return isTied ? toNumber(league.entry_fee) : floor(league.refunded_amount);
}

export interface Result {
  label: 'Refunded' | 'Rank' | 'Won';
  value: string;
}

/** What has come of the user's part in a league that has started. */
export function leagueResults(league: JoinedLeague, tie: Tie = {}): Result[] {
  const { rank, is_cancelled: isCancelled } = league;
  const [refund, won] = [refundOf(league, tie), floor(league.won_amount)];
  const results: Result[] = [];
  if (refund > 0) results.push({ label: 'Refunded', value: `₹${refund}` });
  if (rank && !isCancelled) results.push({ label: 'Rank', value: String(rank) });
  if (won > 0 && !isCancelled && !(refund > 0)) results.push({ label: 'Won', value: `₹${won}` });
  return results;
}
