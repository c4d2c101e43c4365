import { pick, randomInt, shuffled, type Random } from '../random';
import { minute } from '../time';
import { testUserNumber } from '../users/people';
import type { User } from '../users/users';
import type { World } from '../world';
import { playHistory, type History } from './history';
import { isEligible, join, squadLimitOf } from './joining';
import { Leaderboards } from './leaderboards';
import { League, type Entry } from './league';
import { leaguePlans, type LeaguePlan } from './leagueKinds';
import { LiveMatch } from './match';
import { privateLeague } from './privateLeagues';
import { leagueLead, Schedule } from './schedule';
import { pickSquad, squadPoints, withCaptains } from './squadRules';
import { makeTeams, type Team } from './teams';

declare module '../world' {
  interface World {
    readonly matches: MatchWorld;
  }
}

/** The number of simulated users in a match. All of them join big cricket matches. */
const crowdSize = 80;
/** In rupees. Simulated users with less money make a deposit before they play. */
const minBalance = 1500;

/** Type and entry fee of the leagues that the main test user joins. */
const testUserLeagues = ['pyramid 59', 'double_your_money 50', 'head_to_head 50'];
const testUserPastLeagues = [
  ...testUserLeagues,
  'all_star 49',
  'pyramid 29',
  'head_to_head 20',
  'winner_takes_all 25',
];

/** The number of squads in a league grows from `from` to `to` until the match starts. */
interface Growth {
  from: number;
  to: number;
  since: number;
}

/** All teams, matches and leagues. */
export class MatchWorld {
  readonly teams: readonly Team[];
  readonly history: History;
  readonly matches: LiveMatch[] = [];
  readonly leaderboards: Leaderboards;
  private readonly schedule: Schedule;
  private readonly leagues = new Map<number, League>();
  private readonly codes = new Map<string, League>();
  private readonly growth = new Map<League, Growth>();
  private readonly crowds = new Map<LiveMatch, readonly User[]>();
  /** Users who play automatically: those with XP at the start, except for the main test user. */
  private readonly simulatedUsers: readonly User[];
  /** The senders of each user's invitations, by league. */
  private readonly invitations = new Map<User, Map<League, Set<User>>>();

  constructor(private readonly world: World) {
    this.simulatedUsers = world.users
      .all()
      .filter(({ xp, mobileNumber }) => xp > 0 && mobileNumber !== testUserNumber);
    this.teams = makeTeams(world.random('teams'));
    this.history = playHistory(this.teams, world);
    this.schedule = new Schedule(this.teams, world.startsAt, world.random('schedule'));
    this.updateEveryMinute();
    this.winMegaLeague(this.matches[0]!, world.users.withNumber(testUserNumber)!);
    this.leaderboards = new Leaderboards(world);
    this.catchUp();
  }

  /** Lists new matches, opens leagues and lets simulated users join. */
  private updateEveryMinute(): void {
    const { world, matches } = this;
    const now = world.now();
    for (const fixture of this.schedule.next(now)) {
      // Starts at 11, since some requests pad ids with one digit.
      const match = new LiveMatch(matches.length + 11, fixture, world, this.history);
      matches.push(match);
      if (!match.isClosed) this.fill(match);
    }
    for (const match of matches) {
      if (match.isClosed && match.startsAt <= now + leagueLead) {
        match.openLeagues();
        this.fill(match);
      }
      if (match.isUpcoming) this.joinMore(match, now);
    }
    world.agenda.add(now + minute, () => this.updateEveryMinute());
  }

  /** Plays all matches up to the current time. */
  catchUp(): void {
    for (const match of this.matches) match.catchUp(this.world);
  }

  match(id: number): LiveMatch | undefined {
    return this.matches.find((match) => match.id === id);
  }

  league(idOrCode: number | string): League | undefined {
    return this.leagues.get(Number(idOrCode)) ?? this.codes.get(String(idOrCode).toUpperCase());
  }

  /** Creates a league that is not listed yet. */
  createLeague(match: LiveMatch, record: LeaguePlan['record'], isPublic = true): League {
    const id = this.world.nextId();
    const referral_code = inviteCodeOf(id);
    return new League(match, { ...record, id, match_id: match.id, referral_code }, isPublic);
  }

  publish(league: League): void {
    league.match.leagues.push(league);
    this.leagues.set(league.record.id, league);
    this.codes.set(league.record.referral_code, league);
  }

  openLeague(match: LiveMatch, record: LeaguePlan['record']): League {
    const league = this.createLeague(match, record);
    this.publish(league);
    return league;
  }

  /** Finds a squad's entry in a league, by its id. */
  entry(user: User, id: number): { league: League; entry: Entry } | undefined {
    for (const match of this.matches) {
      for (const [league, entries] of match.joined.get(user) ?? []) {
        const entry = entries.find((other) => other.id === id);
        if (entry) return { league, entry };
      }
    }
    return undefined;
  }

  invite(by: User, league: League, users: Iterable<User>): void {
    for (const user of users) {
      const own = this.invitations.get(user) ?? new Map<League, Set<User>>();
      this.invitations.set(user, own.set(league, (own.get(league) ?? new Set()).add(by)));
    }
  }

  /** The leagues that the user is invited to, with the users who have sent the invitations. */
  invitationsOf(user: User): ReadonlyMap<League, ReadonlySet<User>> {
    return this.invitations.get(user) ?? new Map();
  }

  /** Finds a league of the same type with a free slot, or opens a new one. */
  findSimilarLeague({ match, record }: League, user?: User): League {
    const { league_type, entry_fee, max_limit } = record;
    const found = match.leagues.find(
      (league) =>
        league.record.league_type === league_type &&
        league.record.entry_fee === entry_fee &&
        league.record.max_limit === max_limit &&
        league.freeSlots > 0 &&
        !(user && match.joined.get(user)?.has(league)),
    );
    if (found) return found;
    const { squads: _, ...plan } = record;
    const league = this.openLeague(match, { ...structuredClone(plan), total_count: 0 });
    if (league_type === 'head_to_head') {
      const rivals = this.crowds.get(match)?.filter((other) => other !== user) ?? [];
      this.enterCrowd(rivals, league, 1, 0);
    }
    return league;
  }

  /** Opens the leagues of a match, and lets simulated users create squads and join. */
  private fill(match: LiveMatch): void {
    const { world } = this;
    const random = world.random(`leagues of match ${match.id}`);
    const isBigMatch = match.isPopular && match.sport === 'cricket';
    const crowd = shuffled(random, this.simulatedUsers).slice(0, isBigMatch ? Infinity : crowdSize);
    const at = Math.min(world.now(), match.startsAt);
    for (const { id } of crowd) {
      if (world.ledger.splitFee(id, minBalance)) continue;
      world.ledger.credit(id, 'deposited', 5000, { transaction_type: 'Deposited' }, at);
    }
    // Real users often pick the same players and differ in their captains.
    const sampleSquads = Array.from({ length: 30 }, () =>
      pickSquad(match.plan, match.players, random),
    );
    for (const [index, user] of crowd.entries()) {
      // Every third user has several squads. In big matches, most have.
      const squads = isBigMatch
        ? randomInt(random, 1, 11)
        : index % 3 === 0
          ? randomInt(random, 2, 4)
          : 1;
      for (let made = 0; made < squads; made++) {
        const picks = withCaptains(sampleSquads[(index + made) % sampleSquads.length]!, random);
        match.squads.save(user, picks, world.nextId());
      }
    }
    this.crowds.set(match, crowd);
    const sides = match.record.question?.options ?? [];
    for (const user of crowd) match.votes.set(user, pick(random, sides));

    const { id, startsAt } = match;
    for (const plan of leaguePlans(random, { id, startsAt, isBigMatch })) {
      const league = this.openLeague(match, plan.record);
      this.enterCrowd(crowd, league, plan.entries, randomInt(random, 0, crowdSize));
      this.growth.set(league, { from: plan.entries, to: plan.atStart, since: world.now() });
    }
    const testUser = world.users.withNumber(testUserNumber)!;
    for (const [index, name] of ['Office Adda', 'Hostel Heroes', 'Sunday Gang'].entries()) {
      const owner = crowd[index]!;
      const entry_fee = [0, 25, 100][index]!;
      const league = this.openLeague(
        match,
        privateLeague(owner, { name, entry_fee, isMultiple: index > 0 }),
      );
      this.enterCrowd(crowd, league, 2 + index, index);
      if (index === 1) this.invite(owner, league, [testUser]);
    }
    if (isBigMatch) world.promoCodes.offerFor(match);
    if (match.isPopular || startsAt < world.startsAt) this.joinAsTestUser(match, testUser, random);
  }

  /** Fills the leagues gradually until the match starts. */
  private joinMore(match: LiveMatch, now: number): void {
    const crowd = this.crowds.get(match) ?? [];
    for (const league of match.leagues) {
      const growth = this.growth.get(league);
      if (!growth || league.freeSlots === 0) continue;
      const { from, to, since } = growth;
      // Reaches the final number of squads before the match starts.
      const progress = ((now - since) / (match.startsAt - since)) * 1.25;
      const hasBegun = now >= match.startsAt;
      const wanted = hasBegun || progress > 1 ? to : Math.floor(from + (to - from) * progress);
      const due = wanted - league.entries.length;
      if (due <= 0) continue;
      this.enterCrowd(crowd, league, due, league.entries.length);
      if (league.freeSlots === 0 && !hasBegun) this.findSimilarLeague(league);
    }
  }

  /** Enters `entries` squads of the crowd, starting with the user at index `from`. */
  private enterCrowd(crowd: readonly User[], league: League, entries: number, from: number): void {
    let left = entries;
    for (let index = 0; index < crowd.length && left > 0; index++) {
      const user = crowd[(from + index) % crowd.length]!;
      if (league.match.joined.get(user)?.has(league) || !isEligible(league, user)) continue;
      const squads = league.match.squads.of(user).slice(0, Math.min(squadLimitOf(league), left));
      if (!this.world.ledger.splitFee(user.id, league.record.entry_fee * squads.length)) continue;
      join(this.world, user, league, squads);
      left -= squads.length;
    }
  }

  /** Creates squads for the main test user, and joins leagues. */
  private joinAsTestUser(match: LiveMatch, user: User, random: Random): void {
    const { world } = this;
    const squads = [1, 2].map(() =>
      match.squads.save(user, pickSquad(match.plan, match.players, random), world.nextId()),
    );
    const isEarlier = match.startsAt < world.startsAt;
    if (isEarlier) {
      // No other user joins this league, so it is cancelled.
      const plan = { name: 'Anybody here', entry_fee: 25, isMultiple: false };
      this.openLeague(match, privateLeague(user, plan));
    }
    const wanted = isEarlier ? testUserPastLeagues : testUserLeagues;
    for (const league of match.leagues) {
      const { league_type, entry_fee } = league.record;
      if (!wanted.includes(`${league_type} ${entry_fee}`)) continue;
      const own = squads.slice(0, squadLimitOf(league));
      const isAffordable = world.ledger.splitFee(
        user.id,
        league.record.entry_fee * own.length + minBalance,
      );
      if (isAffordable && league.freeSlots >= own.length) join(world, user, league, own);
    }
  }

  /**
   * Gives the main test user the best squad of the oldest match, and so the prize of its mega
   * league.
   */
  private winMegaLeague(match: LiveMatch, user: User): void {
    match.catchUp(this.world, false);
    const random = this.world.random('the best squad');
    const players = match.players.filter(({ total_points }) => total_points > 0);
    const [best] = Array.from({ length: 300 }, () => pickSquad(match.plan, players, random))
      .map((picks) => {
        const [captain, viceCaptain] = picks.players.toSorted(
          (a, b) => b.total_points - a.total_points,
        );
        return { ...picks, captain: captain!, viceCaptain: viceCaptain! };
      })
      .sort((a, b) => squadPoints(b) - squadPoints(a));
    match.squads.edit(user, match.squads.of(user)[0]!, best!);
    match.squads.score();
  }
}

/** Eight characters that don't reveal the order of the leagues. */
const inviteCodeOf = (id: number): string =>
  `ZV${((id * 48_271) % 36 ** 6).toString(36).toUpperCase().padStart(6, '0')}`;
