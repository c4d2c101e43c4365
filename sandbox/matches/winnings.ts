/*
 * Works out how many squads a league needs and what each rank wins. `prizesOf` takes one of two
 * paths: leagues with a multiplier pay the same sum to a share of the squads, while the others
 * take a prize per place from `prizesByRank` and divide it among ties. Both paths return one prize
 * per given rank, in the same order, so callers can match prizes to standings by index.
 */
import type { League, WinningAmountSplitup } from '../../src/core/records/league';
import { payoutShare, type PrizeRow } from './prizes';

interface Prize {
  amount: number;
  xp: number;
  /** True if the prize is a promo code. */
  coupon?: boolean;
}

export type PrizeRules = Omit<WinningAmountSplitup, 'breakup'> & { breakup?: PrizeRow[] };

export interface LeagueRecord extends League {
  id: number;
  match_id: number;
  league_type: string;
  entry_fee: number;
  winning_amount: number | 'unlimited';
  max_limit: number | 'unlimited';
  total_count: number;
  referral_code: string;
  winning_amount_splitup: PrizeRules;
}

/** Leagues where a `share` of the squads wins, each `times` the entry fee. */
const multipliers: Record<string, { share: number; times: number }> = {
  double_your_money: { share: 0.4, times: 2 },
  hit_a_four: { share: 0.2, times: 4 },
  hit_a_six: { share: 0.13, times: 6 },
};

/**
 * A revival league brings its own share, so 30 percent of winners becomes 0.3, and this comes
 * before the table. For other types missing from the table the result is undefined, which sends
 * `prizesOf` to the prizes by place.
 */
const multiplierOf = ({ league_type, winning_amount_splitup: rules }: LeagueRecord) =>
  rules.revival_league
    ? { share: (rules.winners_percent ?? 0) / 100, times: rules.winning_amount_percent ?? 0 }
    : multipliers[league_type];

/** With fewer squads at the start of the match, the league is cancelled. */
export function entriesNeeded(league: LeagueRecord): number {
  const { max_limit: limit, winning_amount_splitup: rules, league_type: type } = league;
  // The first rule that applies decides, so the order of these checks matters: a confirmed league
  // needs only one squad, whatever its type or limit.
  if (rules.isConfirmed) return 1;
  if (multipliers[type]) return 8;
  if (type === 'head_to_head') return rules.winnings_adjustable ? 2 : Number(limit);
  if (league.owner_type === 'user_created') {
    // `|| 1` catches the NaN that an unlimited number of squads yields.
    return league.winning_amount === 'unlimited' ? 2 : Number(limit) || 1;
  }
  if (rules.revival_league || rules.winnings_adjustable) return rules.minimum_entries ?? 2;
  return limit === 'unlimited' ? Math.max(2, rules.minimum_entries ?? 0) : limit;
}

/** Returns the prizes from rank 1 on, without ties. */
function prizesByRank(league: LeagueRecord, entries: number): Prize[] {
  const { winning_amount: total, entry_fee: fee, winning_amount_splitup: rules } = league;
  const pool = entries * fee;
  const rows = rules.breakup ?? [];
  const tooFew = league.owner_type === 'user_created' && entries < (rules.minimum_entries ?? 0);
  // Without rows, or in a user's league below its minimum, the whole prize goes to rank 1.
  if (rows.length === 0 || tooFew) {
    const all = total === 'unlimited' ? Math.floor(pool * payoutShare) : total;
    return [{ amount: league.adjusted_winning_amount ?? all, xp: 0 }];
  }
  // Both ends of a row are included, so 4 to 10 gives 7 places. Rows are simply joined end to end,
  // so they must begin at rank 1, be in order and have no gaps for the index to match the rank.
  return rows.flatMap(({ from, to, payout = 0, adjusted_payout, percentage, xp = 0, type }) => {
    // The percentage is for each place of the row, not for the row as a whole: 5 percent of a pool
    // of 1000 gives every place 50.
    const share = percentage === undefined ? payout : Math.floor((pool * percentage) / 100);
    const prize = { amount: adjusted_payout ?? share, xp, coupon: type === 'coupon' };
    return Array.from({ length: to - from + 1 }, () => prize);
  });
}

/** Rounds down to whole paise, so that the parts never exceed the prize. */
const splitEqually = (amount: number, among: number): number =>
  Math.floor((amount * 100) / among + 1e-6) / 100;

/**
 * `ranks` are those of all squads, best first. Squads with the same rank share the prizes of their
 * places.
 */
export function prizesOf(league: LeagueRecord, ranks: readonly number[]): Prize[] {
  const multiplier = multiplierOf(league);
  if (multiplier) {
    // The small addition offsets floating-point error: 100 squads at a share of 0.29 give
    // 28.999999999999996, which would otherwise lose a place.
    const places = Math.floor(ranks.length * multiplier.share + 1e-6);
    const winners = ranks.filter((rank) => rank <= places).length;
    // Ties at the last winning rank can make more winners than places, and the sum stays the same.
    // With 4 places, a fee of 50 and a factor of 2, 400 is divided, so 5 winners get 80 each.
    // `Math.max` avoids dividing by zero when nobody wins.
    const each = splitEqually(places * league.entry_fee * multiplier.times, Math.max(1, winners));
    return ranks.map((rank) => ({ amount: rank <= places ? each : 0, xp: 0 }));
  }
  const places = prizesByRank(league, ranks.length);
  const sizes = new Map<number, number>();
  for (const rank of ranks) sizes.set(rank, (sizes.get(rank) ?? 0) + 1);
  const byRank = new Map(
    [...sizes].map(([rank, size]) => {
      // Ranks must skip places after a tie, as in 1, 2, 2, 4. The two squads at rank 2 then hold
      // places 2 and 3, and prizes of 500 and 300 give each 400. Places beyond the last prize add
      // nothing.
      const held = places.slice(rank - 1, rank - 1 + size);
      const sum = (key: 'amount' | 'xp') => held.reduce((total, prize) => total + prize[key], 0);
      return [
        rank,
        {
          amount: splitEqually(sum('amount'), size),
          xp: Math.floor(sum('xp') / size),
          coupon: held.some(({ coupon }) => coupon),
        },
      ];
    }),
  );
  return ranks.map((rank) => byRank.get(rank)!);
}
