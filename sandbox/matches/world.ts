import { player } from '../users/people';
import type { User } from '../users/users';
import type { World } from '../world';
import { hour } from '../time';
import { playHistory, type History } from './history';
import { join, limitOf } from './joining';
import { Leaderboards, type Club } from './leaderboards';
import { League, type Entry } from './league';
import { leaguePlans, type LeaguePlan } from './leagueKinds';
import { LiveMatch } from './match';
import { privateLeague } from './privateLeagues';
import { between, pick, shuffled, type Random } from '../random';
import { makeFixtures } from './schedule';
import { pickSquad, withCaptains } from './squadRules';
import { makeTeams, type Team } from './teams';

declare module '../world' {
  interface World {
    readonly matches: MatchWorld;
  }
}

/** How many other people take part in each match. */
const crowdSize = 80;

/** The matches with everything that hangs on them. */
export class MatchWorld {
  readonly teams: readonly Team[];
  readonly history: History;
  readonly matches: readonly LiveMatch[];
  readonly leaderboards: Leaderboards;
  /** Who plays together. The social side of the world knows, and says so here. */
  clubs: () => readonly Club[] = () => [];
  private readonly leagues = new Map<number, League>();
  private readonly codes = new Map<string, League>();
  private readonly crowds = new Map<LiveMatch, readonly User[]>();
  /** Who was invited to which leagues, and by whom. */
  private readonly invitations = new Map<User, Map<League, Set<User>>>();

  constructor(private readonly world: World) {
    this.teams = makeTeams(world.random('teams'));
    this.history = playHistory(this.teams, world);
    const fixtures = makeFixtures(this.teams, world.startsAt, world.random('schedule'));
    // Ids of one digit would be padded in some requests.
    this.matches = fixtures.map(
      (fixture, at) => new LiveMatch(at + 11, fixture, world, this.history),
    );
    for (const match of this.matches) this.fill(match);
    this.leaderboards = new Leaderboards(world);
    this.catchUp();
  }

  /** Matches begin, move and end by the world's clock; what has come due happens now. */
  catchUp(): void {
    for (const match of this.matches) match.catchUp(this.world);
  }

  match(id: number): LiveMatch | undefined {
    return this.matches.find((match) => match.id === id);
  }

  /** A league by its id or its invite code. */
  league(idOrCode: number | string): League | undefined {
    return this.leagues.get(Number(idOrCode)) ?? this.codes.get(String(idOrCode).toUpperCase());
  }

  /** A league that nobody can find yet. */
  draft(match: LiveMatch, record: LeaguePlan['record'], isPublic = true): League {
    const id = this.world.nextId();
    const referral_code = `ZV${id.toString(36).toUpperCase()}`;
    return new League(match, { ...record, id, match_id: match.id, referral_code }, isPublic);
  }

  publish(league: League): void {
    league.match.leagues.push(league);
    this.leagues.set(league.record.id, league);
    this.codes.set(league.record.referral_code, league);
  }

  open(match: LiveMatch, record: LeaguePlan['record']): League {
    const league = this.draft(match, record);
    this.publish(league);
    return league;
  }

  /** One of a user's places in a league, and the league. */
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

  /** The leagues that somebody was invited to, with those who did it. */
  invitationsOf(user: User): ReadonlyMap<League, ReadonlySet<User>> {
    return this.invitations.get(user) ?? new Map();
  }

  /** Another league of the same kind with a free place: one that is open, or a new one. */
  similar({ match, record }: League, user: User): League {
    const { league_type, entry_fee, max_limit } = record;
    const open = match.leagues.find(
      (league) =>
        league.record.league_type === league_type &&
        league.record.entry_fee === entry_fee &&
        league.record.max_limit === max_limit &&
        league.room > 0 &&
        !match.joined.get(user)?.has(league),
    );
    if (open) return open;
    const { squads: _, ...plan } = record;
    const league = this.open(match, { ...structuredClone(plan), total_count: 0 });
    if (league_type === 'head_to_head') {
      const rivals = this.crowds.get(match)?.filter((other) => other !== user) ?? [];
      this.send(rivals, league, 1, 0);
    }
    return league;
  }

  /** Other people make squads and enter the leagues, by the same rules as everybody. */
  private fill(match: LiveMatch): void {
    if (match.isClosed) return;
    const { world } = this;
    const random = world.random(`leagues of match ${match.id}`);
    const people = world.users.all().filter(({ xp }) => xp > 0);
    const crowd = shuffled(
      random,
      people.filter((user) => user.mobileNumber !== player),
    ).slice(0, crowdSize);
    // People think alike: they differ in their captains more than in their players.
    const ideas = Array.from({ length: 30 }, () => pickSquad(match.plan, match.players, random));
    for (const [at, user] of crowd.entries()) {
      // One in three has several squads.
      const squads = at % 3 === 0 ? between(random, 2, 4) : 1;
      for (let made = 0; made < squads; made++) {
        const picks = withCaptains(ideas[(at + made) % ideas.length]!, random);
        match.squads.save(user, picks, world.nextId());
      }
    }
    this.crowds.set(match, crowd);
    const sides = match.record.question?.options ?? [];
    for (const user of crowd) match.votes.set(user, pick(random, sides));

    for (const { record, entries } of leaguePlans(random, match.startsAt)) {
      this.send(crowd, this.open(match, record), entries, between(random, 0, crowdSize));
    }
    const me = world.users.withNumber(player)!;
    for (const [at, name] of ['Office Adda', 'Hostel Heroes', 'Sunday Gang'].entries()) {
      const owner = crowd[at]!;
      const entry_fee = [0, 25, 100][at]!;
      const league = this.open(
        match,
        privateLeague(owner, { name, entry_fee, isMultiple: at > 0 }),
      );
      this.send(crowd, league, 2 + at, at);
      if (at === 1) this.invite(owner, league, [me]);
    }
    if (match.startsAt < world.startsAt + hour) this.play(match, me, random);
  }

  /** So many squads of the crowd enter a league. */
  private send(crowd: readonly User[], league: League, entries: number, from: number): void {
    let left = entries;
    for (let at = 0; at < crowd.length && left > 0; at++) {
      const user = crowd[(from + at) % crowd.length]!;
      const squads = league.match.squads.of(user).slice(0, Math.min(limitOf(league), left));
      if (!this.world.ledger.split(user.id, league.record.entry_fee * squads.length)) continue;
      join(this.world, user, league, squads);
      left -= squads.length;
    }
  }

  /** The developer's own user took part in what has begun. */
  private play(match: LiveMatch, user: User, random: Random): void {
    const { world } = this;
    const squads = [1, 2].map(() =>
      match.squads.save(user, pickSquad(match.plan, match.players, random), world.nextId()),
    );
    const wanted = match.leagues.filter(
      ({ record: { league_type, entry_fee, max_limit, winning_amount_splitup: rules } }) =>
        rules.is_mega_league ||
        (entry_fee === 50 && (league_type === 'double_your_money' || max_limit === 2)),
    );
    for (const league of wanted) join(world, user, league, squads.slice(0, limitOf(league)));
  }
}
