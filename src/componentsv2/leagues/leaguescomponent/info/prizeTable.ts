import { formatIndianCurrency } from '../../../../core/format/currency';
import { isMultiplier } from '../../../../core/leagues/leagueLists';
import { orZero, toNumber } from '../../../../core/lists';
import type { League, WinnersBreakupRow } from '../../../../core/records/league';
import { calculateRevivalPrize, subtractPlatformFee } from '../card/leagueLabels';

type Status = string | undefined;

type PrizeSection = 'table' | 'battle' | 'rules';

/** Undefined for leagues without prize information. */
export function getPrizeSection(league: League): PrizeSection | undefined {
  const { league_type: kind, winning_amount_splitup: splitup } = league;
  if (kind === 'pyramid') return splitup?.revival_league ? 'rules' : 'table';
  if (kind === 'all_star') return 'table';
  if (kind === 'winner_takes_all') {
    return toNumber(league.winning_amount) === 0 ? undefined : 'table';
  }
  if (kind === 'head_to_head') return 'battle';
  return isMultiplier(league) ? 'rules' : undefined;
}

/** Returns the amount in rupees that the percentages of a prize table refer to. */
export function calculatePrizePool(league: League, matchStatus: Status): number {
  const { winning_amount_splitup: splitup = {} } = league;
  const fee = orZero(league.entry_fee);
  const count = orZero(league.total_count);
  if (league.max_limit !== 'unlimited') return fee * count;
  if (splitup.revival_league) return calculateRevivalPrize(fee, splitup);
  return matchStatus === 'upcoming' && league.winning_amount === 'unlimited'
    ? subtractPlatformFee(count + 1, fee)
    : count * fee;
}

export interface PrizeRow {
  label: string;
  prize?: { text: string; icon?: 'rupee' | 'xp'; /** A further prize. */ extra?: string };
  /** Replaces `prize` if the number of entries has changed the prize. */
  adjusted?: { old: string; now: string };
}

interface PrizeTable {
  /** "Increased by 20%", shown in the title. */
  increase?: string;
  hasSpacer: boolean;
  rows: PrizeRow[];
}

interface PrizeTableOptions {
  matchStatus: Status;
  /**
   * True on the screen for joining by code, where some amounts are rounded and formatted
   * differently.
   */
  onCodeCard?: boolean;
}

// The suffix depends on the row, not on the rank, so "6rd Rank" is possible.
const suffixes = ['st', 'nd', 'rd'];

const formatRank = ({ from, to }: WinnersBreakupRow, index: number): string =>
  from === to ? `${to}${suffixes[index] ?? 'th'} Rank` : `${from} - ${to} Rank`;

const formatShare = (percent: number): string => `${percent}% of all entry fees`;

export function createPrizeTable(
  league: League,
  { matchStatus, onCodeCard = false }: PrizeTableOptions,
): PrizeTable {
  const { league_type: kind, winning_amount_splitup: splitup = {} } = league;
  const {
    breakup,
    winnings_adjustable: isAdjustable,
    extraWinningsPercentage: extraPercent,
  } = splitup;
  const hasStarted = matchStatus !== 'upcoming';
  const isGrowing = league.winning_amount === 'unlimited';
  const isIncreased = extraPercent !== undefined && !onCodeCard;
  const fee = orZero(league.entry_fee);
  const count = orZero(league.total_count);
  const isBelowMinimum = count < toNumber(splitup.minimum_entries);
  const hasFreeSlots = count < toNumber(league.max_limit);

  const takesAll = kind === 'winner_takes_all';
  const roundShare = takesAll && onCodeCard ? Math.ceil : Math.floor;
  // Divides last: 1.4 * 85 is 118.99999999999999, so the prize would be a rupee too low.
  const share = (percent: number) =>
    roundShare((calculatePrizePool(league, matchStatus) * percent) / 100);
  const formatAmount = (amount: number) =>
    `₹${kind === 'pyramid' && !onCodeCard ? formatIndianCurrency(amount) : amount}`;

  const getPrize = (row: WinnersBreakupRow): PrizeRow['prize'] => {
    if (kind === 'all_star') {
      if (row.type === 'amount') return { text: String(row.payout ?? 0), icon: 'rupee' };
      return row.type === 'xp' ? { text: String(row.xp ?? 0), icon: 'xp' } : { text: 'Coupon' };
    }
    if (kind === 'pyramid' && !isGrowing) {
      const hasToken = row.to === 1 && splitup.nft_reward;
      return { text: formatAmount(row.payout ?? 0), ...(hasToken && { extra: ' + NFT Glimmo' }) };
    }
    const { payout, percentage } = row;
    if (payout && percentage === undefined) return { text: formatAmount(payout) };
    const percent = orZero(percentage);
    return { text: hasStarted ? formatAmount(share(percent)) : formatShare(percent) };
  };

  const isAdjusted =
    !!isAdjustable && count >= toNumber(splitup.minimum_entries) && hasFreeSlots && hasStarted;
  const showsNewPrizes = isAdjusted || isIncreased;
  const getRow = (row: WinnersBreakupRow, index: number): PrizeRow => {
    const { payout = 0, adjusted_payout: now } = row;
    // Right after the start, the server has not calculated the new prizes yet.
    const hasNewPrize = showsNewPrizes && now !== undefined;
    return {
      label: formatRank(row, index),
      prize: hasNewPrize ? undefined : getPrize(row),
      adjusted: hasNewPrize ? { old: `₹${payout}`, now: `₹${now}` } : undefined,
    };
  };

  const createSingleRow = (text?: string): PrizeRow[] => [
    { label: '1st Rank', prize: text === undefined ? undefined : { text } },
  ];
  const rows = (): PrizeRow[] => {
    if (takesAll && hasStarted && isGrowing && isBelowMinimum) {
      return createSingleRow(`₹${subtractPlatformFee(count, fee)}`);
    }
    if (breakup) return breakup.map(getRow);
    if (!takesAll && !(kind === 'pyramid' && isGrowing)) return createSingleRow();
    return createSingleRow(
      hasStarted ? `₹${share(85)}` : formatShare(splitup.winnersPercentage ?? 85),
    );
  };

  return {
    increase: isIncreased ? `Increased by ${extraPercent ?? 0}%` : undefined,
    hasSpacer: !!isAdjustable && hasFreeSlots && hasStarted,
    rows: rows(),
  };
}

interface PrizeNote {
  text: string;
  isWarning?: boolean;
}

export function getPrizeNotes(league: League, onCodeCard = false): PrizeNote[] {
  const { league_type: kind, winning_amount_splitup: splitup = {} } = league;
  const isFree = toNumber(league.entry_fee) === 0;
  const minimum = toNumber(splitup.minimum_entries);
  const notes: (PrizeNote | false | undefined)[] = [
    {
      text: 'The actual prize money may be different than the prize money mentioned above if there is a tie for any of the winning positions',
    },
    kind === 'pyramid' &&
      splitup.winnings_adjustable && {
        text: 'A = Adjustable Winnings. Winnings will be adjusted based on the no. of entries joined.',
      },
    !isFree &&
      kind === 'winner_takes_all' &&
      league.winning_amount === 'unlimited' &&
      minimum > 1 && {
        text: ` If entries are lesser than ${minimum} the league will become winner takes all.`,
        isWarning: true,
      },
    isFree && onCodeCard && { text: 'Winnings will be credited as bonus for Free leagues.' },
    isFree &&
      !onCodeCard &&
      !splitup.new_user_league &&
      !splitup.is_mega_league && { text: 'Winnings will be credited as bonus for free leagues.' },
  ];
  return notes.filter((note) => !!note);
}

const abandonedText =
  "(This league will get abandoned if the number of entries don't fill up and entry fee will be refunded to your wallet).";

/** Explains head-to-head leagues and battles. */
export function getBattleText({ max_limit, winning_amount_splitup: splitup }: League): string {
  if (toNumber(max_limit) === 2) return `Play against each other. ${abandonedText}`;
  if (!splitup?.winnings_adjustable) {
    return `${max_limit} squads compete against each other. ${abandonedText}`;
  }
  return "A = Adjustable Winnings. This League will continue even if all the slots doesn't fill. Winnings will be adjusted again based on the no. of entries joined. Requires min. 2 entries\n\n Eg: For a 3 entries league If the winnings percentage is X% then the winner will get X% of the total collected amount, in the same way if no. of entries joined is less than the 3 then winner will get the exact X% of the total collected.";
}

/** How many of 100 squads win. */
export const winnersPerHundred: Record<string, number | undefined> = {
  double_your_money: 40,
  hit_a_four: 20,
  hit_a_six: 13,
};

/** Explains leagues in which all winners get the same prize. */
export function getMultiplierRules({
  league_type,
  winning_amount_splitup: splitup,
}: League): string[] {
  const isRevival = league_type === 'pyramid' && !!splitup?.revival_league;
  const winners = isRevival ? 60 : (winnersPerHundred[league_type ?? ''] ?? 0);
  const minimum = isRevival ? splitup?.minimum_entries || 10 : 8;
  return [
    `• Top ${winners}% will be Winners and total winnings amount will be split equally`,
    `• This league need minimum ${minimum} entries for the league to run`,
    `• Eg: 100 people have joined and among them ${winners} people are eligible for winnings and if there is tie for ${winners}th position between 2 contestants then total winning amount will be split among top ${winners + 1} contestants.`,
  ];
}
