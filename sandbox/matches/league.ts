/*
 * Keeps the squads of one league and takes them from joining to payout. Entries arrive through
 * enter(), begin() settles the prizes or cancels when the match starts, and pay() turns the final
 * ranks into prizes. Ranks, winnings and refunds are written onto the shared Entry objects, and
 * prize changes go straight into the record. Ranks come from standings(), which re-sorts only when
 * the match version has moved, so code that reads ranks has to call it first.
 */
import type { JoinedLeague, LeagueEntry } from '../../src/core/records/league';
import { refuse } from '../http';
import type { Posting, PostingType } from '../ledger';
import type { User } from '../users/users';
import type { World } from '../world';
import type { LiveMatch } from './match';
import { adjustRows, payoutShare } from './prizes';
import type { SavedSquad } from './squads';
import { entriesNeeded, prizesOf, type LeagueRecord } from './winnings';

/**
 * One squad's place in a league. Payment and fee stay as they were on joining, while the squad can
 * be switched and the results are filled in later.
 */
export interface Entry {
  readonly id: number;
  readonly user: User;
  squad: SavedSquad;
  /**
   * Refunds copy this value into refunded, so the amount shown is the squad's own fee and not the
   * league's entry_fee.
   */
  readonly fee: number;
  /** Squads that join together share one payment. */
  readonly payment: Posting | undefined;
  readonly withBonus: boolean;
  rank: number;
  won: number;
  refunded: number;
  xp: number;
  /** The promo code that the squad has won. */
  couponId?: number;
}

export const sumOf = (entries: readonly Entry[], key: 'won' | 'refunded'): number =>
  entries.reduce((total, entry) => total + entry[key], 0);

/** Names in the transaction history, for leagues without a name. */
const titles: Readonly<Record<string, string>> = {
  pyramid: 'Super League',
  head_to_head: 'Head to Head',
  winner_takes_all: 'Battle',
  all_star: 'AllStars',
  double_your_money: 'Double Your Money',
  hit_a_four: 'Hit a Four',
  hit_a_six: 'Hit a Six',
};

export class League {
  readonly entries: Entry[] = [];
  isCancelled = false;
  isPaid = false;
  private ranked: Entry[] = [];
  /**
   * Match version for which ranked was sorted. Versions start at 0 and only rise, so -1 forces a
   * sort on first use.
   */
  private rankedAt = -1;

  constructor(
    readonly match: LiveMatch,
    readonly record: LeagueRecord,
    /** Other leagues are found by invite code only. */
    readonly isPublic: boolean,
  ) {}

  /**
   * Expandable leagues report Infinity even though max_limit is a number, so they never count as
   * full. A fixed league with 50 slots and 47 squads has 3 left.
   */
  get freeSlots(): number {
    const { max_limit: limit, winning_amount_splitup: rules } = this.record;
    return limit === 'unlimited' || rules.is_expandable ? Infinity : limit - this.entries.length;
  }

  /** False for leagues that users have created. */
  get isOfficial(): boolean {
    return this.record.owner_type !== 'user_created';
  }

  /**
   * Does not check freeSlots, so the caller has to. The push comes first because the count, the
   * squad list and the expanded prizes are all worked out from entries.
   */
  enter(entries: readonly Entry[]): void {
    this.entries.push(...entries);
    this.record.total_count = this.entries.length;
    this.listSquads();
    if (this.record.winning_amount_splitup.is_expandable) this.expand();
  }

  /**
   * Squads are compared as objects, and the entry itself is included, so switching to the squad it
   * already has is refused too.
   */
  switchSquad(entry: Entry, squad: SavedSquad): void {
    if (this.entries.some((other) => other.squad === squad)) {
      refuse(409, 'Squad Switching Failed', 'This squad is already in the league.');
    }
    entry.squad = squad;
    this.listSquads();
  }

  /** The app shows the squads of head-to-head leagues on their cards. */
  private listSquads(): void {
    if (this.record.league_type !== 'head_to_head') return;
    // Rebuilt from scratch after each join or switch, so the record never keeps a squad that was
    // switched away.
    this.record.squads = this.entries.map(({ squad, user }) => ({
      id: squad.id,
      profile_photo_small: user.photo,
      user_profile_name: user.teamName,
    }));
  }

  /** Raises the prizes of expandable leagues that have more squads than slots. */
  private expand(): void {
    // winning_amount stays at the planned prize, so each later join measures the extra percentage
    // against the same base.
    const { winning_amount: planned, entry_fee, winning_amount_splitup: rules } = this.record;
    const total = Math.floor(this.entries.length * entry_fee * payoutShare);
    if (planned === 'unlimited' || this.entries.length <= Number(this.record.max_limit)) return;
    // Prizes are only ever raised. A few squads above the limit may still bring in less than the
    // planned prize.
    if (total <= planned) return;
    rules.totalWinningAmount = total;
    // With a planned prize of 2000 and a new total of 2500, this is floor((1.25 - 1) * 100) = 25.
    rules.extraWinningsPercentage = Math.floor((total / planned - 1) * 100);
    rules.breakup = adjustRows(rules.breakup ?? [], total);
  }

  /** The best squad comes first. Before the match, squads are in the order of joining. */
  standings(): readonly Entry[] {
    // A cancelled league whose squads have no points keeps the joining order. If points exist, for
    // example because only this league was cancelled and the match went on, the squads are ranked
    // as usual.
    const isUnplayed =
      this.isCancelled && !this.entries.some(({ squad }) => squad.total_points > 0);
    if (this.match.isUpcoming || isUnplayed) return this.entries;
    if (this.rankedAt === this.match.version) return this.ranked;
    // toSorted leaves entries in joining order, which other callers rely on. The sort is stable,
    // so tied squads also stay in that order.
    this.ranked = this.entries.toSorted((a, b) => b.squad.total_points - a.squad.total_points);
    // Tied squads share a rank and the next one skips ahead: points of 90, 80, 80 and 70 give
    // ranks 1, 2, 2 and 4. Going from best to worst matters, because a tied squad copies the rank
    // just set above it. The first squad has nothing above it and gets rank 1.
    this.ranked.forEach((entry, index) => {
      const above = this.ranked[index - 1];
      const tied = above?.squad.total_points === entry.squad.total_points;
      entry.rank = tied ? above!.rank : index + 1;
    });
    this.rankedAt = this.match.version;
    return this.ranked;
  }

  /** Cancels the league if too few squads have joined. Otherwise, reduces adjustable prizes. */
  begin(world: World, at: number): void {
    const { record } = this;
    const { max_limit: limit, winning_amount: prize, winning_amount_splitup: rules } = record;
    // Comes before any adjustment, so a cancelled league keeps its planned prizes.
    if (this.entries.length < entriesNeeded(record)) return this.cancel(world, at);
    const count = this.entries.length;
    if (!rules.winnings_adjustable || limit === 'unlimited' || prize === 'unlimited') return;
    if (count >= limit) return;
    // The prize shrinks in proportion to the filled slots: 1000 with 15 of 20 slots taken becomes
    // floor(1000 * 15 / 20) = 750. winning_amount itself is kept.
    record.adjusted_winning_amount = Math.floor((prize * count) / limit);
    if (rules.breakup) rules.breakup = adjustRows(rules.breakup, record.adjusted_winning_amount);
  }

  /** Refunds all entry fees. */
  cancel(world: World, at: number): void {
    this.isCancelled = true;
    // Each squad shows its own refund, while the money goes back once per payment in refund().
    for (const entry of this.entries) entry.refunded = entry.fee;
    this.refund(world, at);
  }

  private refund(world: World, at: number): void {
    // The Set reduces squads that joined together to their one shared payment. Three squads paid
    // for in one posting lead to one ledger refund instead of three. Entries without a payment are
    // skipped.
    for (const payment of new Set(this.entries.map((entry) => entry.payment))) {
      if (payment) world.ledger.refund(payment, this.note('Refunded'), at);
    }
  }

  /** Pays the prizes once, after the points are final. */
  pay(world: World, at: number): void {
    if (this.isPaid || this.isCancelled) return;
    this.isPaid = true;
    // Brings the ranks up to date before they decide the prizes. The match must no longer be
    // upcoming, otherwise the squads come back unranked in joining order.
    const ranked = this.standings();
    // A lone squad does not count as tied, so it can still win.
    const allTied = ranked.length > 1 && ranked.every(({ rank }) => rank === 1);
    // When all squads of a head-to-head league share rank 1, the fees go back instead of a prize
    // being split. won stays 0 and isPaid stays true, so this happens once.
    if (this.record.league_type === 'head_to_head' && allTied) {
      for (const entry of ranked) entry.refunded = entry.fee;
      return this.refund(world, at);
    }
    const prizes = prizesOf(
      this.record,
      ranked.map(({ rank }) => rank),
    );
    // Adds up the winnings per user, so someone whose squads won 100 and 50 gets a single credit
    // of 150.
    const won = new Map<User, number>();
    ranked.forEach((entry, index) => {
      // Prizes are matched by position, so prizesOf has to receive the ranks in the same order as
      // ranked.
      const { amount, xp, coupon } = prizes[index]!;
      entry.won = amount;
      entry.xp = xp;
      if (coupon) entry.couponId = world.promoCodes.award(entry.user.id, 'CHAMPION').id;
      if (xp > 0) world.users.earnXp(entry.user, xp);
      won.set(entry.user, (won.get(entry.user) ?? 0) + amount);
    });
    for (const [user, amount] of won) {
      // Users who won only XP, a coupon or nothing get no ledger entry.
      if (amount > 0) this.credit(world, user, amount, at);
    }
  }

  private credit(world: World, user: User, amount: number, at: number): void {
    const { entry_fee: fee, winning_amount_splitup: rules } = this.record;
    // Free leagues pay bonus cash, except those for new users and the mega league.
    const asBonus = fee === 0 && !rules.new_user_league && !rules.is_mega_league;
    const note = this.note(asBonus ? 'Bonus' : 'Won');
    // The transaction history shows the status as the name of the bonus.
    const details = { ...note.details, ...(asBonus && { transaction_status: 'League Bonus' }) };
    world.ledger.credit(user.id, asBonus ? 'bonus' : 'winnings', amount, { ...note, details }, at);
  }

  /** How the transaction history shows this league. */
  note(transaction_type: PostingType, cost = `₹${this.record.entry_fee}`) {
    // For a ₹49 pyramid league without a name, a win reads like "Won (AAA vs BBB, ₹49 Super League
    // - Team A vs Team B)(₹49)". The last bracket is cost, which callers can replace.
    const { winning_amount: prize, entry_fee, name, league_type } = this.record;
    const { name: match_name, t1_short_name: one, t2_short_name: other } = this.match.record;
    const price = entry_fee ? `₹${entry_fee}` : 'free';
    const title = `${price} ${name ?? titles[league_type] ?? 'League'}`;
    return {
      transaction_type,
      details: {
        match_name,
        entry_fee,
        // The app shows only the text before the dash.
        default_transaction_status: `${transaction_type} (${one} vs ${other}, ${title} - ${match_name})(${cost})`,
        ...(prize !== 'unlimited' && { winning_amount_in_league: prize }),
        ...(name && { additional_description: name }),
      },
    };
  }

  /**
   * Counts only the entries passed in, usually one user's, and not the whole league.
   */
  entrySummary(entries: readonly Entry[]) {
    return {
      total_joined_squads: entries.length,
      total_bonus_joined_squads: entries.filter(({ withBonus }) => withBonus).length,
      joined_squad_ids: entries.map(({ squad }) => squad.id),
    };
  }

  /** The league with the user's own results. */
  toJoinedLeague(entries: readonly Entry[]): JoinedLeague {
    // Called for its side effect: it refreshes the ranks that are read below.
    this.standings();
    // The rank is that of the best squad, so ranks 4 and 9 give 4. At least one entry is needed,
    // since Math.min of nothing is Infinity.
    return {
      ...this.record,
      ...this.entrySummary(entries),
      rank: Math.min(...entries.map(({ rank }) => rank)),
      won_amount: sumOf(entries, 'won'),
      refunded_amount: sumOf(entries, 'refunded'),
      is_cancelled: this.isCancelled,
      ...(!this.match.isUpcoming && { points_last_updated: this.match.updatedAt }),
    };
  }

  /** Hides the players of other users' squads until the match starts. */
  toLeagueEntry(entry: Entry, viewer: User): LeagueEntry {
    const { user, squad } = entry;
    // Users see their own squads in full at any time. For others, the captain, players and super
    // sub are left out of the result entirely before the start.
    const isShown = user === viewer || !this.match.isUpcoming;
    // The rank is read as it stands, so standings() has to run first. A refund shows up in
    // won_amount, but is_won stays false for it.
    return {
      id: squad.id,
      league_user_team_id: entry.id,
      user_id: user.id,
      team_name: squad.team_name,
      user_profile_name: user.teamName,
      profile_photo_small: user.photo,
      level: user.level,
      rank: entry.rank,
      total_points: squad.total_points,
      won_amount: entry.won || entry.refunded,
      is_won: entry.won > 0,
      is_payment_done: this.isPaid || this.isCancelled,
      xp_earned: entry.xp,
      promo_code_id: entry.couponId,
      ...(isShown && {
        captain: squad.captain,
        vice_captain: squad.vice_captain,
        squad: squad.squad.map(({ id }) => id),
        super_sub_player: squad.super_sub_player?.id ?? null,
      }),
    };
  }
}
