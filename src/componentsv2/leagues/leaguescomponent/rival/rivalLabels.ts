import { countWinners } from '../../../../core/leagues/countWinners';
import { toNumber } from '../../../../core/lists';
import type { League, LeagueHost } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import { calculateGrowingPrize } from '../card/leagueLabels';

export function getRivalPrize(
  league: League,
  matchStatus: MatchStatus | undefined,
): number | string {
  const { winning_amount: winningAmount = 0, league_type: kind, total_count: count = 0 } = league;
  if (winningAmount !== 'unlimited' || (count > 2 && kind !== 'winner_takes_all'))
    return winningAmount;
  return calculateGrowingPrize(league, matchStatus);
}

interface RivalPrizeLabel {
  win?: string;
  note?: string;
}

const formatPrize = (prize: number | string): string =>
  prize === 'unlimited' ? 'Win Big' : `Win ₹${Math.floor(toNumber(prize))}`;

export function getRivalPrizeLabel(
  league: League,
  matchStatus: MatchStatus | undefined,
): RivalPrizeLabel {
  const prize = getRivalPrize(league, matchStatus);
  const { winning_amount: winningAmount = 0, league_type: kind } = league;
  const shown = kind === 'winner_takes_all' ? prize : winningAmount;
  const isFree = toNumber(league.entry_fee) === 0;
  return {
    win: toNumber(shown) === 0 ? getFreeLabel(kind) : formatPrize(shown),
    note: toNumber(prize) === 0 ? 'Practice League' : isFree ? 'Bonus' : undefined,
  };
}

const getFreeLabel = (kind: League['league_type']) =>
  kind === 'winner_takes_all' ? undefined : 'Free League';

/** Undefined if the card shows no number of winners. */
export function countRivalWinners(league: League): number | undefined {
  const {
    winning_amount: winningAmount,
    winning_amount_splitup: splitup = {},
    total_count: count = 0,
  } = league;
  if (league.league_type !== 'winner_takes_all' || toNumber(winningAmount) === 0) return undefined;
  const { minimum_entries: minimum } = splitup;
  const isShared = winningAmount !== 'unlimited' || (!!minimum && count >= minimum);
  return (isShared && countWinners(splitup)) || 1;
}

export function getCreator({ userData, invited_by: inviters }: League): LeagueHost | undefined {
  return userData ?? (Array.isArray(inviters) ? inviters[0] : inviters);
}
