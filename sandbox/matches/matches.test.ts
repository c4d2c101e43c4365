/*
 * Tests matches, squads, leagues, fees and prizes in a sandbox world that is reset to the same
 * seed before each test. A typical test picks a match by its properties, sends requests as a user,
 * and compares the responses with balances and entries read directly from the world. The clock is
 * moved by hand: a test advances the world, or starts or finishes a match itself. The fee and
 * prize calculations are checked on small hand-made records instead, without requests.
 */
import { type Body, requestAs } from '../../test/requests';
import { setUpSandbox } from '../../test/sandbox';
import { squadBody } from '../../test/squads';
import { privateLeagueBreakups } from '../files/leagueBreakups';
import { testUserNumber } from '../users/people';
import type { User } from '../users/users';
import { feesOf } from './fees';
import type { LiveMatch } from './match';
import type { PrizeRow } from './prizes';
import { prizesOf, type LeagueRecord } from './winnings';

const startsAt = Date.parse('2026-03-14T09:00:00Z');
/**
 * The fixed seed and start time make each run find the same matches, so no expectation depends on
 * the real clock.
 */
const sandbox = setUpSandbox({ seed: 'matches', startsAt });

beforeEach(() => sandbox.reset('matches'));

const as = (user: User) => requestAs(sandbox, user);
/**
 * Looked up on each call, so that no test keeps a user from before a reset. `joined` is keyed by
 * the user object itself, so a mere copy of the user would not be found in it.
 */
const asha = () => sandbox.world.users.withNumber(testUserNumber)!;
const getBalance = (user: User) => sandbox.world.ledger.walletBalance(user.id).total_amount;
/**
 * If nothing fits, the result is undefined despite its type, and the test fails where it first
 * uses the match.
 */
const findMatch = (fits: (match: LiveMatch) => boolean) =>
  sandbox.world.matches.matches.find(fits)!;
const findUnjoinedMatch = () => findMatch((match) => match.isUpcoming && !match.joined.has(asha()));

test('a squad is saved only if it is valid, new, and before the match starts', async () => {
  const send = as(asha());
  const match = findMatch(
    (other) => other.isUpcoming && other.sport === 'football' && !other.joined.has(asha()),
  );
  const good = squadBody(sandbox, match, 'one');
  const [first, ...others] = good.squad;
  const keepers = match.players.filter(({ role }) => role === 'Goal-Keeper').map(({ id }) => id);
  const field = good.squad.filter((id) => !keepers.includes(id));
  // Each variant breaks one rule: a player too few, a player twice at the right length, an unknown
  // id, too many goalkeepers, one player as both captain and vice-captain, and a squad that is no
  // list. If the good squad has one keeper, the fourth variant keeps its size, as one field player
  // makes room for a second keeper.
  for (const wrong of [
    { ...good, squad: others },
    { ...good, squad: [first, first, ...others.slice(1)] },
    { ...good, squad: [1, ...others] },
    { ...good, squad: [...field.slice(1), ...keepers.slice(0, 2)] },
    { ...good, vice_captain_id: good.captain_id },
    { ...good, squad: 'everybody' },
  ]) {
    const refused = await send('POST', '/match/squad', wrong);
    expect(refused).toMatchObject({
      status: 400,
      body: { title: expect.any(String), message: expect.any(String) },
    });
  }
  expect((await send('POST', '/match/squad', good)).status).toBe(200);
  // The same body again is refused as a duplicate, with 409 instead of the 400 for an invalid
  // squad.
  expect((await send('POST', '/match/squad', good)).status).toBe(409);
  const [saved] = (await send('GET', `/match/squad?match_id=${match.id}`)).body;
  expect(saved).toMatchObject({ team_name: 'Squad 1', captain: good.captain_id });

  // `user_team_id` selects the saved squad to overwrite, so the user still has one squad
  // afterwards.
  const other = { ...squadBody(sandbox, match, 'two'), user_team_id: saved.id };
  expect((await send('PUT', '/match/squad', other)).status).toBe(200);
  match.startNow(sandbox.world);
  // The only saved squad is now 'two', so 'one' is no duplicate here, and the 409 comes from the
  // started match. The captain read below shows that the refused update changed nothing.
  expect((await send('PUT', '/match/squad', { ...good, user_team_id: saved.id })).status).toBe(409);
  const squads = (await send('GET', `/match/squad?match_id=${match.id}`)).body;
  expect(squads).toHaveLength(1);
  expect(squads[0].captain).toBe(other.captain_id);
});

test('joining a league enters the squads and takes the fee, or changes nothing', async () => {
  const send = as(asha());
  const match = findUnjoinedMatch();
  const ids: number[] = [];
  for (const name of ['one', 'two', 'three']) {
    ids.push((await send('POST', '/match/squad', squadBody(sandbox, match, name))).body.id);
  }
  const leagues = match.leagues.filter(({ isOfficial }) => isOfficial);
  const { record: mega } = leagues.find(
    ({ record }) => record.winning_amount_splitup.is_mega_league,
  )!;
  const duel = leagues.find(({ record }) => record.max_limit === 2 && record.entry_fee === 100)!;
  const enter = (league_id: number, squad_id: number[]) =>
    send('POST', '/match/leagues/join-multiple', { match_id: match.id, league_id, squad_id });

  const before = getBalance(asha());
  // Copied as a number before the join, so that `count + 2` stays correct even if the join updates
  // this record.
  const count = mega.total_count;
  const joined = await enter(mega.id, ids.slice(0, 2));
  expect(joined).toMatchObject({
    status: 200,
    body: { total_joined_squads: 2, total_squads: 3, total_count: count + 2, is_rejoin: false },
  });
  // Two squads enter, so two fees are due. The response has to report the same balance as the
  // ledger.
  expect(joined.body.wallet_total_amount).toBe(before - 2 * mega.entry_fee);
  expect(getBalance(asha())).toBe(before - 2 * mega.entry_fee);

  // A rival takes the last slot first.
  const rival = [...match.joined.keys()].find((user) => !match.joined.get(user)!.has(duel))!;
  // The rival has already joined other leagues of this match, and so has a squad to enter here.
  const rivalSquad = match.squads.of(rival)[0]!.id;
  const taken = { match_id: match.id, league_id: duel.record.id, squad_id: [rivalSquad] };
  expect((await as(rival)('POST', '/match/leagues/join-multiple', taken)).status).toBe(200);

  const balanceBefore = getBalance(asha());
  // The requests are awaited one by one, in this order: a squad that is already in the league, one
  // squad twice in a single request, a full league, another user's squad, and an unknown league.
  // The balance was read before them, so the check after the re-join also proves that none of them
  // cost anything.
  const refusals: [number, Body][] = [
    [409, await enter(mega.id, [ids[0]!])],
    [409, await enter(mega.id, [ids[2]!, ids[2]!])],
    [409, await enter(duel.record.id, [ids[0]!])],
    [404, await enter(mega.id, [rivalSquad])],
    [404, await enter(1, [ids[2]!])],
  ];
  for (const [status, refused] of refusals) {
    expect(refused).toMatchObject({ status, body: { title: expect.any(String) } });
  }
  // Index 2 is the full league. Its refusal carries the flag that leads to the re-join request
  // below.
  expect(refusals[2]![1].body.is_rejoin).toBe(true);

  // Names the full league, but enters a similar one that has an opponent, hence a count of 2. Here
  // `squad_id` is a single id, not a list.
  const again = { match_id: match.id, league_id: duel.record.id, squad_id: ids[0] };
  expect((await send('POST', '/match/leagues/re-join', again)).body).toMatchObject({
    league_type: 'head_to_head',
    total_count: 2,
  });
  expect(getBalance(asha())).toBe(balanceBefore - 100);

  const poor = leagues.find(({ record }) => record.max_limit === 2 && record.entry_fee === 1000)!;
  // Leaves exactly 10 in the wallet, too little for the fee of 1000. The single entry counted
  // below is the opponent who was already there.
  sandbox.world.ledger.pay(asha().id, getBalance(asha()) - 10, Infinity, {
    transaction_type: 'Withdrawal',
  });
  expect((await enter(poor.record.id, [ids[0]!])).status).toBe(402);
  expect(poor.entries).toHaveLength(1);
  match.startNow(sandbox.world);
  // The third squad never got into this league, since its only attempt was refused, so this 409 is
  // not about a duplicate entry.
  expect((await enter(mega.id, [ids[2]!])).status).toBe(409);
  expect(getBalance(asha())).toBe(10);
});

test('only one of many simultaneous joins gets the last slot and pays for it', async () => {
  const match = findUnjoinedMatch();
  // Exactly one free slot means that exactly one of the competing requests can succeed.
  const duel = match.leagues.find(
    ({ record, freeSlots }) =>
      record.max_limit === 2 && record.entry_fee === 100 && freeSlots === 1,
  )!;
  const rivals = [...match.joined.keys()].filter((user) => !match.joined.get(user)!.has(duel));
  // Gives each rival enough money, so that a join fails for lack of a slot and not for lack of
  // funds.
  for (const { id } of rivals) {
    sandbox.world.ledger.credit(id, 'deposited', 1000, { transaction_type: 'Deposited' });
  }
  // The wallet plus the fees of all entries in this match. A join for 100 turns 1000 into 900 +
  // 100, so the sum changes only if a fee is taken without an entry, or an entry is made without
  // its fee.
  const worth = () =>
    rivals.map((user) => {
      const entries = [...match.joined.get(user)!.values()].flat();
      return entries.reduce((sum, { fee }) => sum + fee, getBalance(user));
    });
  const before = worth();
  const send = (user: User, way: string) => {
    const squad_id = match.squads.of(user)[0]!.id;
    const payload = { match_id: match.id, league_id: duel.record.id, squad_id };
    return as(user)('POST', `/match/leagues/${way}`, payload);
  };
  // Each rival sends the request twice, so a user also competes with their own duplicate.
  const responses = await Promise.all(
    rivals.flatMap((user) => [user, user]).map((user) => send(user, 'join-multiple')),
  );
  expect(responses.filter(({ status }) => status === 200)).toHaveLength(1);
  expect(duel.entries).toHaveLength(2);

  // The winner now has this league in `joined`. The others lost the race and move on to similar
  // leagues.
  const late = rivals.filter((user) => !match.joined.get(user)!.has(duel));
  const again = await Promise.all(late.map((user) => send(user, 're-join')));
  // Comparing with an empty list, instead of counting, shows the failed responses when the test
  // fails.
  expect(again.filter(({ status }) => status !== 200)).toEqual([]);
  expect(worth()).toEqual(before);
});

test('free squads and promo codes reduce the fee, and bonus cash pays a part', () => {
  // The third squad of a user is free, and bonus cash may pay for one squad.
  const league = {
    entry_fee: 49,
    winning_amount_splitup: { nthFreeSquads: [3], squadsWithBonus: 1 },
  };
  const none = { squads: 0, withBonus: 0 };
  const half = (...squads: number[]) => ({ amount: 24, squads });
  // Three squads cost 49 + 49 + 0 = 98, and bonus cash is limited to the fee of one squad, 49. In
  // the next case an earlier squad has already used the bonus, so the limit is 0.
  expect(feesOf(league, 3, none)).toMatchObject({ each: [49, 49, 0], total: 98, bonusLimit: 49 });
  expect(feesOf(league, 1, { squads: 1, withBonus: 1 })).toMatchObject({
    total: 49,
    bonusLimit: 0,
  });
  // The code takes 24 off squad 1, so 49 becomes 25. In the next case two squads have entered
  // before, so the new ones are numbers 3 and 4. Number 3 is free anyway, which leaves the code
  // nothing to reduce.
  expect(feesOf(league, 2, none, half(1))).toMatchObject({ each: [25, 49], discounted: true });
  expect(feesOf(league, 2, { squads: 2, withBonus: 0 }, half(3))).toMatchObject({
    each: [0, 49],
    discounted: false,
  });
});

test.each(['cricket', 'football', 'kabaddi'])(
  'in a live %s match, points, totals and ranks follow the statistics',
  async (sport) => {
    const send = as(asha());
    const match = findMatch(
      (other) => other.sport === sport && other.record.match_status === 'ongoing',
    );
    const readMatch = async () => {
      const { leagues } = (await send('GET', `/match/leagues/myleagues?match_id=${match.id}`)).body;
      const players = (await send('GET', `/match/squad/players?match_id=${match.id}`)).body;
      const folder = sport === 'cricket' ? 't20' : sport;
      const file = (await send('GET', `/files/production/pointstats/${folder}/${match.id}.json`))
        .body;
      // A league with fewer than 500 entries fits into one response of 500 rows. The ranks below
      // can only be checked against the complete list.
      const { id } = leagues.find(({ total_count }: Body) => total_count < 500);
      const rows = (await send('GET', `/match/leagues/${id}/squads?limit=500`)).body;
      const score = (await send('GET', `/match/live/get-livescore?match_id=${match.id}`)).body;
      return { players, file, rows, score: JSON.stringify(score) };
    };
    const { players, file, rows, score } = await readMatch();

    // Keyed by `id`, which squads refer to. The statistics file is keyed by `player_id` instead.
    const points = new Map<number, number>(players.map((one: Body) => [one.id, one.total_points]));
    const listedPlayers = players.filter(({ player_id }: Body) => file[player_id]);
    // Each key of the file must belong to a listed player, or its points would go unchecked.
    expect(listedPlayers).toHaveLength(Object.keys(file).length);
    for (const { player_id, total_points } of listedPlayers) {
      // The file has two shapes: rows under `points` or directly under the player, and each row is
      // an object with points or a plain number.
      const listed = Object.entries<Body>(file[player_id].points ?? file[player_id])
        .filter(([key]) => !['id', 'batting_strikerate', 'bowling_economy'].includes(key))
        .map(([, row]) => row.points ?? row);
      // For cricket, the expected total is 3 more than the sum of the listed rows.
      const sum = listed.reduce((total, row) => total + row, sport === 'cricket' ? 3 : 0);
      expect(total_points).toBeCloseTo(sum);
    }
    for (const row of rows) {
      const of = (id: number) => points.get(id)!;
      // Counts each player once. The expectation below adds the captain again and half of the
      // vice-captain, which makes them count 2 and 1.5 times. With a sum of 100, a captain on 20
      // and a vice-captain on 10, the squad has 125.
      const whole = row.squad.reduce((total: number, id: number) => total + of(id), 0);
      const others = row.squad.filter(
        (id: number) => id !== row.captain && id !== row.vice_captain,
      );
      // The substitute replaces the weakest player other than the captains, but only for a gain:
      // 12 points instead of 4 add 8, while 2 instead of 4 add nothing.
      const swap = row.super_sub_player
        ? Math.max(0, of(row.super_sub_player) - Math.min(...others.map(of)))
        : 0;
      expect(row.total_points).toBeCloseTo(
        whole + of(row.captain) + of(row.vice_captain) / 2 + swap,
      );
      // Equal totals share a rank and leave a gap after it: 50, 40, 40, 30 have the ranks 1, 2, 2,
      // 4.
      const above = rows.filter((other: Body) => other.total_points > row.total_points);
      expect(row.rank).toBe(above.length + 1);
    }

    sandbox.world.advance(5 * 60_000);
    const later = await readMatch();
    expect(later.score).not.toBe(score);
    expect(later.players).not.toEqual(players);
    expect(later.rows).not.toEqual(rows);
  },
);

test('each sport always has a past, a live and an upcoming match of the test user', () => {
  const { world } = sandbox;
  // The steps add up, so the checks run at 0, 0.5, 3.5, 43.5 and 343.5 hours after the start.
  for (const hours of [0, 0.5, 3, 40, 300]) {
    world.advance(hours * 3_600_000);
    for (const sport of ['cricket', 'football', 'kabaddi']) {
      const near = world.matches.matches.filter(
        (match) =>
          match.sport === sport &&
          match.joined.has(asha()) &&
          Math.abs(match.startsAt - world.now()) < 5 * 3_600_000,
      );
      const states = new Set(near.map(({ record }) => record.match_status));
      const all = new Set(['completed', 'ongoing', 'upcoming']);
      // The sets must match exactly, so a cancelled match within these five hours would fail, too.
      // Hours and sport are included to show in a failure which case broke.
      expect([hours, sport, states]).toEqual([hours, sport, all]);
    }
  }
});

test('leagues fill up until the match starts, and new ones replace full ones', async () => {
  const match = findUnjoinedMatch();
  // This list is fixed before the clock moves, so leagues that are added later do not count
  // towards the growth.
  const offered = match.leagues.filter(({ isOfficial }) => isOfficial);
  const countOf = () => offered.reduce((sum, { entries }) => sum + entries.length, 0);
  const before = countOf();
  // Stops one minute before the start, while the match is still open for joining.
  sandbox.world.advance(match.startsAt - sandbox.world.now() - 60_000);
  expect(countOf()).toBeGreaterThan(before * 1.2);
  expect(offered.some(({ freeSlots }) => freeSlots === 0)).toBe(true);

  const { leagues } = (await as(asha())('GET', `/match/leagues?match_id=${match.id}`)).body;
  // Compares leagues by type, fee and size, as in 'head_to_head,100,2', because a replacement for
  // a full league has another id.
  const priceOf = ({ league_type, entry_fee, max_limit }: Body) =>
    [league_type, entry_fee, max_limit].join();
  const open = new Set(leagues.map(priceOf));
  const forAll = offered.filter(({ record }) => !record.winning_amount_splitup.new_user_league);
  expect(forAll.filter(({ record }) => !open.has(priceOf(record)))).toEqual([]);
  // Asha's level is too high for the league for new users.
  expect(leagues.some((league: Body) => league.winning_amount_splitup.new_user_league)).toBe(false);
});

test('control reschedules, finishes and cancels matches, and announces lineups', async () => {
  const { world } = sandbox;
  // The first match already has its lineups, the second does not.
  const [cancelled, played] = [true, false].map((isOut) =>
    findMatch(
      ({ isUpcoming, joined, record }) =>
        isUpcoming && joined.has(asha()) && record.playing_xi_added === isOut,
    ),
  ) as [LiveMatch, LiveMatch];
  const control = (match: LiveMatch, way: string, payload: object) =>
    requestAs(sandbox, asha())('POST', `/control/matches/${match.id}${way}`, payload);
  const playing = () => played.players.filter(({ is_playing }) => is_playing).length;

  const moved = await control(played, '', { startsIn: 7_200_000, lineups: 'some' });
  expect(moved.body).toMatchObject({ match_status: 'upcoming', playing_xi_added: false });
  // The start was set two hours ahead, in ms. The check leaves a tolerance of 100 seconds.
  expect(Date.parse(moved.body.date) - world.now()).toBeGreaterThan(7_100_000);
  const half = playing();
  await control(played, '', { lineups: 'all' });
  // Checks `half > 0` as well, because 0 would also equal its own double.
  expect([half > 0, playing()]).toEqual([true, half * 2]);
  const finished = await control(played, '/finish', { paid: false });
  expect(finished.body).toMatchObject({ match_status: 'completed', in_review: true });

  const entries = [...cancelled.joined.get(asha())!.values()].flat();
  const before = getBalance(asha());
  expect((await control(cancelled, '', { cancel: true })).body.match_status).toBe('cancelled');
  // Cancelling again must not refund again: the balance below rises by each fee once.
  await control(cancelled, '', { cancel: true });
  expect(getBalance(asha())).toBe(before + entries.reduce((sum, { fee }) => sum + fee, 0));
});

test('a finished match pays each prize once, and cancelled leagues are refunded', async () => {
  const { world } = sandbox;
  const match = findMatch((other) => other.record.match_status === 'ongoing');
  const people = [...match.joined.keys()];
  // In whole hundredths, because sums of fractional amounts are not exact in floating point.
  const all = () => Math.round(people.reduce((sum, user) => sum + getBalance(user), 0) * 100);
  const before = all();
  match.finishNow(world);
  // Cancelled leagues count as 0, since they were refunded at the start of the match, before the
  // first balance was read.
  const paid = match.leagues.reduce(
    (sum, { entries, isCancelled }) =>
      sum + (isCancelled ? 0 : entries.reduce((own, { won, refunded }) => own + won + refunded, 0)),
    0,
  );
  expect(paid).toBeGreaterThan(0);
  expect(all() - before).toBe(Math.round(paid * 100));
  // Neither a second finish nor catching up with the clock may pay the prizes again.
  match.finishNow(world);
  world.catchUp();
  expect(all() - before).toBe(Math.round(paid * 100));

  const send = as(asha());
  const { body } = await send('GET', `/match/leagues/myleagues?match_id=${match.id}`);
  const inWallet = world.ledger
    .transactions(asha().id, { offset: 0, limit: 100 })
    .filter(
      ({ match_name, transaction_type }) =>
        match_name === match.record.name && transaction_type === 'Won',
    )
    .reduce((sum, { amount = 0 }) => sum + amount, 0);
  expect(inWallet).toBeCloseTo(
    body.leagues.reduce((sum: number, league: Body) => sum + league.won_amount, 0),
  );

  // No other user joins, so the league is cancelled at the start, and the fee refunded.
  const next = findUnjoinedMatch();
  const balanceBefore = getBalance(asha());
  const squad = (await send('POST', '/match/squad', squadBody(sandbox, next, 'one'))).body;
  const own = { match_id: next.id, squad_id: squad.id, name: 'Two of us', entry_fee: 50 };
  // The prize is 85% of two fees of 50. Creating the league also enters the owner's squad, so the
  // count is 1 and the fee is taken at once.
  const created = await send('POST', '/match/leagues', {
    ...own,
    winning_amount: 85,
    max_limit: 2,
  });
  expect(created).toMatchObject({ status: 200, body: { winning_amount: 85, total_count: 1 } });
  expect(getBalance(asha())).toBe(balanceBefore - 50);
  next.startNow(world);
  expect(getBalance(asha())).toBe(balanceBefore);
});

test('the prizes of a league add up to its total', () => {
  // A row stands for all ranks from `from` to `to`: 20 for ranks 2 to 3 adds 40. A missing value
  // counts as 0.
  const sumOf = (rows: readonly PrizeRow[], value: (row: PrizeRow) => number | undefined) =>
    rows.reduce((total, row) => total + (value(row) ?? 0) * (row.to - row.from + 1), 0);
  for (const { breakup } of Object.values(privateLeagueBreakups)) {
    expect(sumOf(breakup, ({ percentage }) => percentage)).toBe(85);
  }
  for (const match of sandbox.world.matches.matches.filter(({ isUpcoming }) => isUpcoming)) {
    for (const { record, isOfficial } of match.leagues) {
      const rows = record.winning_amount_splitup.breakup;
      if (!rows || !isOfficial) continue;
      const sum = (value: (row: PrizeRow) => number | undefined) => sumOf(rows, value);
      // Open-ended leagues have percentages in fractions, which add up only approximately. Payouts
      // are whole rupees and must match exactly.
      if (record.winning_amount === 'unlimited')
        expect(sum((row) => row.percentage)).toBeCloseTo(85);
      else expect(sum((row) => row.payout)).toBe(record.winning_amount);
      if (record.winning_amount_splitup.totalWinningAmount) {
        expect(sum((row) => row.adjusted_payout)).toBe(
          record.winning_amount_splitup.totalWinningAmount,
        );
      }
    }
  }
});

test('squads with the same rank share the prizes of their places', () => {
  const league = (more: Partial<LeagueRecord>): LeagueRecord => ({
    id: 1,
    match_id: 1,
    referral_code: 'ZV1',
    league_type: 'pyramid',
    entry_fee: 10,
    winning_amount: 100,
    max_limit: 10,
    total_count: 5,
    winning_amount_splitup: {},
    ...more,
  });
  const amounts = (record: LeagueRecord, ranks: number[]) =>
    prizesOf(record, ranks).map(({ amount }) => amount);
  const breakup = [
    { from: 1, to: 1, payout: 60 },
    { from: 2, to: 3, payout: 20 },
  ];
  const pyramid = league({ winning_amount_splitup: { breakup } });
  expect(amounts(pyramid, [1, 2, 3, 4])).toEqual([60, 20, 20, 0]);
  // Two squads on rank 1 share places 1 and 2, (60 + 20) / 2 = 40. Two on rank 3 share places 3
  // and 4, (20 + 0) / 2 = 10.
  expect(amounts(pyramid, [1, 1, 3, 3])).toEqual([40, 40, 10, 10]);
  expect(amounts(league({ league_type: 'head_to_head', winning_amount: 17 }), [1, 2])).toEqual([
    17, 0,
  ]);
  // The best 40% win twice their fee. Two squads that share rank 4 split the same total.
  const double = league({ league_type: 'double_your_money', winning_amount: 20 });
  expect(amounts(double, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10])).toEqual([
    20, 20, 20, 20, 0, 0, 0, 0, 0, 0,
  ]);
  // Five squads now share the 4 * 20 = 80, so each gets 16, including those that are not tied.
  expect(amounts(double, [1, 2, 3, 4, 4, 6, 7, 8, 9, 10])).toEqual([
    16, 16, 16, 16, 16, 0, 0, 0, 0, 0,
  ]);
});

test('the same seed creates the same matches', async () => {
  const serializeWorld = () =>
    JSON.stringify(
      sandbox.world.matches.matches.map(({ record, players, leagues, details }) => [
        record,
        players,
        details,
        leagues.map((league) => [league.record, league.standings().map((entry) => entry.squad.id)]),
      ]),
    );
  // A string, so the reset below cannot change it. Comparing with `===` keeps a failure from
  // printing two whole worlds.
  const first = serializeWorld();
  sandbox.reset('matches');
  expect(serializeWorld() === first).toBe(true);
  sandbox.reset('another');
  expect(serializeWorld() === first).toBe(false);
});
