/*
 * Runs one match from its lineups to the payment of prizes, driven by the world's clock. catchUp()
 * compares the current time with startsAt and moves through announcing, starting, playing and
 * paying, while startNow(), finishNow() and cancel() force the same transitions. The status in the
 * record decides which step may happen next. Points flow from the game to the squads, and the
 * raised version then tells each league to rank again.
 */
import type { Match } from '../../src/core/records/match';
import type { MatchDetails } from '../../src/core/records/score';
import { randomInt } from '../random';
import { minute } from '../time';
import type { User } from '../users/users';
import type { World } from '../world';
import { prepareGame, type Game, type Pairing } from './game';
import { playedLastMatch, tournaments, type History } from './history';
import type { Entry, League } from './league';
import { logoOf } from './logos';
import type { MatchPlayer } from './players';
import { sports, type Sport } from './sports/sports';
import { squadPlan, type SquadPlan } from './squadRules';
import { Squads } from './squads';

/** In ms before the start. Lineups and toss are announced then. */
const lineupLead = 45 * minute;
/** In ms, from the end of the match to the payment of prizes. */
const reviewDuration = 10 * minute;

const poorBroadcast = (world: World) => ({
  announcement: 'Poor broadcast match: the lineups may be wrong',
  announcement_details: {
    image: world.file('banners/appbanners/announcement.png'),
    instruction_title: 'Poor broadcast match',
    instructions: [
      'The lineups come from unofficial sources.',
      'Points follow as soon as the official score arrives.',
    ],
    buttonText: 'Okay',
  },
});

export interface Fixture extends Pairing {
  startsAt: number;
  isCancelled?: boolean;
  /** Squads contain an impact player. */
  hasImpact?: boolean;
  /**
   * Adds the poor broadcast notice to the details shown before the start.
   */
  isUnconfirmed?: boolean;
  /**
   * Keeps the leagues closed until openLeagues() is called.
   */
  isClosed?: boolean;
  /** Many users join, including the main test user. Promo codes exist for some leagues. */
  isPopular?: boolean;
}

/**
 * A match with its squads and leagues. It has no timer: `catchUp` plays it up to the current time.
 * The API returns its records directly, so they are changed in place.
 */
export class LiveMatch {
  readonly sport: Sport;
  readonly plan: SquadPlan;
  readonly record: Match & { id: number };
  readonly players: readonly MatchPlayer[];
  readonly squads: Squads;
  readonly leagues: League[] = [];
  /**
   * The entries of each user by league, so their own squads can be found without searching whole
   * leagues.
   */
  readonly joined = new Map<User, Map<League, Entry[]>>();
  /**
   * Holds the short name of the team that each user picked.
   */
  readonly votes = new Map<User, string>();
  /** Increased when points change. */
  version = 0;
  /**
   * Moves when the match is delayed. Step times are counted from here, so changing it also shifts
   * a match in progress.
   */
  startsAt: number;
  updatedAt = '';
  readonly isPopular: boolean;
  private readonly game: Game;
  private readonly willBeCancelled: boolean;
  private readonly notice: MatchDetails;
  /**
   * Number of game steps already played. It never goes down, so no step is played twice.
   */
  private stepsTaken = 0;
  /**
   * Set only when the match completes, so it has to be read together with the status.
   */
  private endedAt = 0;

  constructor(
    readonly id: number,
    { startsAt, isCancelled, hasImpact, isUnconfirmed, isClosed, isPopular, ...pairing }: Fixture,
    world: World,
    history: History,
  ) {
    const [one, two] = pairing.teams;
    const type = one.sport === 'cricket' ? (pairing.format ?? 'T20') : one.sport;
    const random = world.random(`match ${id}`);
    this.sport = one.sport;
    this.plan = squadPlan(this.sport, hasImpact === true);
    this.squads = new Squads(id, this.plan);
    this.willBeCancelled = isCancelled === true;
    this.isPopular = isPopular === true;
    this.notice = isUnconfirmed ? poorBroadcast(world) : {};
    const [least, most] = this.plan.credits;
    this.game = prepareGame(pairing, random, (player, team) => {
      const past = history.get(player.id) ?? [];
      // Position of the player's price within the allowed range, from 0 to 1. If credits run from
      // 4 to 10, a price of 7 gives 0.5.
      const fame = (player.event_player_credit - least) / (most - least);
      // Expensive players are picked more often. A fame of 0.5 gives 37.5 plus a random part of up
      // to 20, and the total stays at or below 95 percent.
      const popularity = randomInt(random, 0, 20) + fame * 75;
      const share = (of: number) => Math.round(popularity * of);
      return {
        ...player,
        team_logo: logoOf(world.url, team),
        event_total_points: Math.round(past.reduce((sum, match) => sum + match.total_points, 0)),
        picked_by: share(1),
        picked_as_c: share(random() * 0.4),
        picked_as_vc: share(random() * 0.4),
        previous_played: playedLastMatch(world, past),
        player_stats_available: past.length > 0,
      };
    });
    // flatMap builds a new list, so sorting by price leaves the lineups alone. The player objects
    // are shared, which is why flags set by announceLineups() also show up here.
    this.players = this.game.sides
      .flatMap(({ lineup, bench, absent }) => [...lineup, ...bench, ...absent])
      .sort((a, b) => b.event_player_credit - a.event_player_credit);
    this.record = {
      id,
      match_id: id,
      sport_id: sports[this.sport].id,
      sport_type: this.sport,
      match_status: 'upcoming',
      match_type: type,
      event_type: type,
      name: `${one.name} vs ${two.name}`,
      event_name: tournaments[this.sport].name,
      short_name: tournaments[this.sport].short,
      t1_name: one.name,
      t2_name: two.name,
      t1_short_name: one.short,
      t2_short_name: two.short,
      t1_image: logoOf(world.url, one),
      t2_image: logoOf(world.url, two),
      team_a_id: one.id,
      team_b_id: two.id,
      playing_xi_added: false,
      is_unconfirmed_xi: isUnconfirmed === true,
      impact_player_enabled: hasImpact === true,
      is_ipl: this.sport === 'cricket' && pairing.format !== 'ODI' && pairing.format !== 'TEST',
      in_review: false,
      is_points_verified: false,
      league_winning_done: 0,
      ...(isClosed && { match_result: 'disabled' }),
      question: { id, question: 'Who will win?', options: [one.short, two.short], xp: 50 },
    };
    // The record was built without dates, so they are filled in once the start is known.
    this.startsAt = startsAt;
    this.updateStartDate();
  }

  get isUpcoming(): boolean {
    return this.record.match_status === 'upcoming';
  }

  /** True until the leagues open. */
  get isClosed(): boolean {
    return this.record.match_result === 'disabled';
  }

  get isOver(): boolean {
    return this.record.match_status === 'cancelled' || this.record.league_winning_done === 1;
  }

  /** The live score. Before the start, it contains the toss at most. */
  get details(): MatchDetails {
    const { details } = this.game.play;
    if (this.record.match_status === 'cancelled') {
      return { status: 'Cancelled', description: 'Match abandoned without play' };
    }
    if (!this.isUpcoming) return details;
    // The game already knows the toss, but it is held back until the lineups are out. The notice
    // disappears at the start.
    const { tossDetails } = details;
    return {
      ...(this.record.playing_xi_added && tossDetails && { tossDetails }),
      ...this.notice,
    };
  }

  /** The hosted file with the players' statistics. */
  get statistics(): Record<string, object> {
    return this.isUpcoming ? {} : this.game.play.statistics;
  }

  /**
   * Plays the match up to the current time. Pays the prizes if they are due, unless `isPaid` is
   * false.
   */
  catchUp(world: World, isPaid = true): void {
    const now = world.now();
    // Finished matches and those more than 45 minutes before the start need no work. Any longer
    // gap is made up in one call, which can go through all the stages at once.
    if (this.isOver || now < this.startsAt - lineupLead) return;
    if (!this.record.playing_xi_added) this.announceLineups();
    if (now < this.startsAt) return;
    if (this.isUpcoming) this.begin(world);
    // Checks the status again instead of assuming it, because begin() may have cancelled the
    // match.
    if (this.record.match_status === 'ongoing') {
      // The first step is due at the start itself, hence the + 1. After 150 seconds with steps of
      // 60 seconds, floor(2.5) + 1 = 3 steps are due.
      this.playUntil(Math.floor((now - this.startsAt) / this.game.play.stepMs) + 1);
    }
    if (
      isPaid &&
      this.record.match_status === 'completed' &&
      now >= this.endedAt + reviewDuration
    ) {
      // Uses the moment when payment was due instead of now, so transactions get the right time
      // even if nobody asked for the match for hours.
      this.pay(world, this.endedAt + reviewDuration);
    }
  }

  openLeagues(): void {
    delete this.record.match_result;
  }

  startNow(world: World): void {
    if (!this.isUpcoming) return;
    // Moves the start to now. For a match due in two hours the delay is minus two hours.
    this.delay(world.now() - this.startsAt);
    this.catchUp(world);
  }

  /** Postpones the start, or pauses a live match. */
  delay(milliseconds: number): void {
    // A live match pauses because fewer steps are due than were already played, and playUntil()
    // does nothing until the time has caught up.
    this.startsAt += milliseconds;
    this.updateStartDate();
  }

  /** Plays the rest of the match. With `isPaid`, the prizes are paid without a review. */
  finishNow(world: World, isPaid = true): void {
    this.startNow(world);
    // Infinity plays until the game runs out of steps. The end is set to now instead of the time
    // that the steps would have taken.
    if (this.record.match_status === 'ongoing') this.playUntil(Infinity, world.now());
    // startNow() may have led to a cancelled match, and prizes may be paid already. Neither may be
    // paid here.
    if (!isPaid || this.record.match_status !== 'completed' || this.isOver) return;
    this.pay(world, world.now());
  }

  /** Refunds all entry fees. */
  cancel(world: World, at = world.now()): void {
    // A completed or already cancelled match stays as it is.
    if (!this.isUpcoming && this.record.match_status !== 'ongoing') return;
    this.record.match_status = 'cancelled';
    // Leagues cancelled earlier for too few squads have had their refunds, so they are skipped.
    for (const league of this.leagues) if (!league.isCancelled) league.cancel(world, at);
  }

  private updateStartDate(): void {
    this.record.date = this.record.match_date = new Date(this.startsAt).toISOString();
  }

  /** With `sides` = 1, only the lineup of the first team is announced. */
  announceLineups(sides: number = this.game.sides.length): void {
    for (const { lineup, bench } of this.game.sides.slice(0, sides)) {
      for (const player of lineup) player.is_playing = true;
      for (const player of bench) player.is_substitute = true;
    }
    // A partial announcement leaves playing_xi_added false, so catchUp() still announces both
    // teams later. Setting the player flags again changes nothing.
    if (sides < this.game.sides.length) return;
    this.record.playing_xi_added = true;
    this.record.toss_details = this.game.play.details.tossDetails ?? null;
  }

  private begin(world: World): void {
    // The planned cancellation happens at the start time, before any league begins, so all fees
    // are refunded.
    if (this.willBeCancelled) return this.cancel(world, this.startsAt);
    this.record.match_status = 'ongoing';
    for (const league of this.leagues) league.begin(world, this.startsAt);
  }

  private playUntil(step: number, endsAt?: number): void {
    if (this.stepsTaken >= step) return;
    const { play } = this.game;
    while (this.stepsTaken < step && this.record.match_status === 'ongoing') {
      // Each call to next() plays one step. Only the call that finds no more steps completes the
      // match, and it is not counted.
      if (!play.steps.next().done) {
        this.stepsTaken++;
        continue;
      }
      // With 40 steps of 30 seconds, the match ends 20 minutes after startsAt, however late this
      // runs.
      this.endedAt = endsAt ?? this.startsAt + this.stepsTaken * play.stepMs;
      this.record.match_status = 'completed';
      this.record.in_review = true;
      this.record.match_completed_at = new Date(this.endedAt).toISOString();
    }
    this.updatedAt = new Date(
      endsAt ?? this.startsAt + this.stepsTaken * play.stepMs,
    ).toISOString();
    // The order matters: player points first, then squad scores, then the version. Leagues keep
    // their cached ranking until the version changes, so without the last step they would go on
    // showing old ranks.
    play.updatePoints();
    this.squads.score();
    this.version++;
  }

  private pay(world: World, at: number): void {
    this.record.in_review = false;
    this.record.is_points_verified = true;
    // Makes isOver true, so a later catchUp() or finishNow() does not pay again.
    this.record.league_winning_done = 1;
    for (const league of this.leagues) league.pay(world, at);
    // The description starts with the winner's name, except after a draw.
    const { description = '' } = this.game.play.details;
    // A description starting with a team's full name marks that team as the winner. After a draw
    // there is none, and no vote equals undefined, so nobody earns XP.
    const winner = this.game.sides.find(({ team }) => description.startsWith(team.name))?.team;
    for (const [user, response] of this.votes) {
      if (response === winner?.short) world.users.earnXp(user, this.record.question?.xp ?? 0);
    }
  }
}
