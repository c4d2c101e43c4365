import { countWinners } from '../../../core/leagues/countWinners';
import { isMultiplier } from '../../../core/leagues/leagueLists';
import { toNumber } from '../../../core/lists';
import type { JoinedLeague, League } from '../../../core/records/league';
import { getSlotsBar } from '../../leagues/leaguescomponent/card/leagueLabels';
import { getBasicKind, type LeagueKind } from '../../leagues/leaguescomponent/info/leagueKind';
import { winnersPerHundred } from '../../leagues/leaguescomponent/info/prizeTable';
import { toWholeRupees } from './prizeLines';

export function getLeaguePicture(league: League): LeagueKind | 'private' | undefined {
  const { league_type: type, winning_amount_splitup: splitup = {} } = league;
  if (splitup.new_user_league) return 'welcome';
  if (type === 'winner_takes_all') return 'private';
  if (type === 'pyramid') {
    if (splitup.is_expandable) return 'elastic';
    if (splitup.revival_league) return 'revival';
    if (splitup.is_mega_league) return 'mega';
  }
  return getBasicKind(league);
}

/** `width` is in percent. */
export function getJoinedSlotsFill(league: League) {
  const { league_type: type, max_limit: limit, total_count } = league;
  if (isMultiplier(league)) return getSlotsBar('unlimited');
  if (type === 'pyramid' || limit === 'unlimited') return getSlotsBar(limit, total_count);
  const width = Math.floor((toNumber(total_count) / toNumber(limit)) * 100);
  return { width, isNearlyFull: width >= 90 };
}

/** Returns a percentage for revival leagues, and undefined for leagues without winners button. */
export function getWinnersLabel(league: League): string | undefined {
  const { league_type: type, winning_amount_splitup: splitup = {} } = league;
  const { minimum_entries: minimum } = splitup;
  const total = countWinners(splitup);
  if (type === 'pyramid' || type === 'all_star') {
    const { revival_league: isRevival, winners_percent: percentage } = splitup;
    if (!total || (isRevival && !percentage)) return '1';
    return isRevival ? `${percentage}%` : String(total);
  }
  if (Number(league.winning_amount) === 0) return undefined;
  if (type === 'head_to_head') return String(total || 1);
  if (type !== 'winner_takes_all') return undefined;
  // One user wins everything, unless enough squads joined for more prizes.
  const isShared =
    league.winning_amount !== 'unlimited' ||
    (!!minimum && toNumber(league.total_count) >= toNumber(minimum));
  return String((isShared && total) || 1);
}

export function getLastWinningRank(league: JoinedLeague): number {
  const { league_type: type = '', winning_amount_splitup: splitup = {} } = league;
  const percentage = splitup.revival_league ? splitup.winners_percent : winnersPerHundred[type];
  return percentage
    ? Math.floor((toNumber(league.total_count) * percentage) / 100)
    : toNumber(getWinnersLabel(league) ?? 1);
}

/** Head-to-head leagues only, where all users may have rank 1. */
export interface Tie {
  /** The number of squads with rank 1. */
  rankOneteams?: number;
  leagueMaxLimit?: League['max_limit'];
}

function getRefund(league: JoinedLeague, { rankOneteams, leagueMaxLimit }: Tie): number {
  const isTied =
    league.league_type === 'head_to_head' &&
    !!rankOneteams &&
    rankOneteams === toNumber(leagueMaxLimit) &&
    toWholeRupees(league.won_amount) > 0;
  return isTied ? toNumber(league.entry_fee) : toWholeRupees(league.refunded_amount);
}

export interface Result {
  label: 'Refunded' | 'Rank' | 'Won';
  value: string;
}

/** All-star leagues pay some ranks in coupons or XP. */
function getNonCashPrize({ league_type, rank = 0, winning_amount_splitup }: JoinedLeague) {
  if (league_type !== 'all_star') return undefined;
  const row = winning_amount_splitup?.breakup?.find(
    ({ from = 0, to = 0 }) => from <= rank && rank <= to,
  );
  return row?.type === 'coupon' ? 'Coupon' : row?.type === 'xp' ? 'XP' : undefined;
}

/** Returns the user's results in a league whose match has started. */
export function getLeagueResults(
  league: JoinedLeague,
  tie: Tie = {},
  /** True if the ranks are final. */
  isFinal = false,
): Result[] {
  const { rank, is_cancelled: isCancelled } = league;
  const [refund, won] = [getRefund(league, tie), toWholeRupees(league.won_amount)];
  const results: Result[] = [];
  if (refund > 0) results.push({ label: 'Refunded', value: `₹${refund}` });
  if (rank && !isCancelled) results.push({ label: 'Rank', value: String(rank) });
  if (isCancelled || refund > 0) return results;
  const prize = won > 0 ? `₹${won}` : isFinal && getNonCashPrize(league);
  if (prize) results.push({ label: 'Won', value: prize });
  return results;
}
