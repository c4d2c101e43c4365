/*
 * Tests the sandbox through requests, as the app would send them, and in places through the parts
 * of its world directly. The tests share one sandbox, which starts from the same seed and time
 * before each of them, so changed users, settings and clocks don't carry over. A small client
 * keeps the tokens between requests, and signing in reads the code from the world. To let time
 * pass, tests advance the world's clock; only the delay at the end is measured in real time.
 */
import { request } from '../test/requests';
import { setUpSandbox, takeUnknownRequests } from '../test/sandbox';
import { testUserNumber } from './users/people';
import { seedUser } from './users/seedUser';

/**
 * Without a fixed time, each reset would start at the current time, and worlds of the same seed
 * could differ.
 */
const startsAt = Date.parse('2026-03-14T09:00:00Z');
const sandbox = setUpSandbox({ seed: 'test', startsAt });
// The seed is given each time because one test switches to another, which a reset without an
// argument would keep. A world read before the reset is stale afterwards.
beforeEach(() => sandbox.reset('test'));

/** An app that keeps its tokens. */
function createClient() {
  // Until the first sign-in, requests are sent with an empty token.
  const tokens = { accesstoken: '', refreshtoken: '' };
  const send = async (method: string, url: string, payload?: unknown) => {
    const response = await request(sandbox, method, `/user${url}`, payload, tokens.accesstoken);
    // Sign-in and refresh both pass through here, so later requests use the new tokens without
    // further steps.
    if (response.body.accesstoken) Object.assign(tokens, response.body);
    return response;
  };
  return {
    send,
    get: (url: string) => send('GET', url),
    post: (url: string, payload: object = {}) => send('POST', url, payload),
    refresh: () => send('POST', '/auth/refresh-token', { refreshtoken: tokens.refreshtoken }),
    signIn: async (mobile_number: string) => {
      await send('POST', '/auth/send-otp-new', { mobile_number });
      // Must be read after the request above, which creates the code.
      const otp = sandbox.world.codes.last(mobile_number);
      return send('POST', '/auth/verify-otp', { mobile_number, otp });
    },
  };
}

test('a new user signs up, and the referrer gets bonuses', async () => {
  const { get, post, signIn } = createClient();
  const mobile_number = '9876543210';
  expect((await post('/auth/check_mobile_exists', { mobile_number })).body).toMatchObject({
    profile_created: false,
  });
  const wrong = await post('/auth/verify-otp', { mobile_number, otp: '0000' });
  expect(wrong).toMatchObject({ status: 400, body: { title: 'OTP Verification Failed' } });

  // The account exists after the code is verified, but it has no team name until the profile
  // fields are added below.
  expect((await signIn(mobile_number)).body).toMatchObject({ state: null, team_name: null });
  // Differs from "AshaXI", the referral code used below, only in case, and still counts as taken.
  const taken = await post('/auth/check-team-name-availability', { team_name: 'ashaxi' });
  expect(taken.body.suggestions).toHaveLength(3);
  expect((await post('/auth/add-profile-fields-ps', { team_name: 'ashaxi' })).status).toBe(409);
  expect((await post('/auth/add-profile-fields-ps', { team_name: 'Newcomer' })).body).toMatchObject(
    {
      profile_created: true,
      signup_bonus_earned: 25,
    },
  );
  const friend = sandbox.world.users.withNumber(testUserNumber)!;
  // The friend may start with a bonus, so only the increase is compared at the end.
  const before = sandbox.world.ledger.balance(friend.id).bonus;
  // An unknown code gives 404, the first valid one 200, and a repeated one 409, since the referrer
  // is already set.
  expect((await post('/auth/add-referral-code', { referral_code: 'nobody1' })).status).toBe(404);
  expect((await post('/auth/add-referral-code', { referral_code: 'AshaXI' })).status).toBe(200);
  expect((await post('/auth/add-referral-code', { referral_code: 'AshaXI' })).status).toBe(409);
  // The friend gets ₹25 for the first deposit, then 20% of each, and ₹100 at most.
  const { deposits, ledger, users } = sandbox.world;
  const newcomer = users.withNumber(mobile_number)!;
  // The first deposit brings 25 and the second 20. The third would bring 200, but only 55 are left
  // up to the limit: 25 + 20 + 55 = 100.
  for (const amount of [100, 100, 1000]) {
    deposits.conclude(deposits.create(newcomer, amount).id, 'paid');
  }
  expect(ledger.balance(friend.id).bonus).toBe(before + 100);
  expect((await get('/auth/profile')).body).toMatchObject({
    team_name: 'Newcomer',
    referred_by: 'AshaXI',
  });
});

test('tokens expire, can be refreshed, and end when the account is blocked', async () => {
  const { get, refresh, signIn } = createClient();
  expect((await get('/auth/profile')).body.token_expired).toBe(true);
  await signIn(testUserNumber);
  expect((await get('/auth/profile')).status).toBe(200);
  // Ten minutes end the access token but not the refresh token, so the refresh below succeeds and
  // the client carries on with its new token.
  sandbox.world.advance(10 * 60_000);
  expect(await get('/auth/profile')).toMatchObject({ status: 401, body: { token_expired: true } });
  expect((await refresh()).status).toBe(200);
  expect((await get('/auth/profile')).status).toBe(200);

  // Blocking takes effect at once, even for tokens that were issued before.
  seedUser(sandbox.world, testUserNumber, { standing: 'blocked' });
  expect((await get('/auth/profile')).status).toBe(401);
  const refused = await refresh();
  expect(refused.status).toBe(401);
  // Here the 401 lacks `token_expired`, which tells a blocked account from a token that merely
  // needs a refresh.
  expect(refused.body.token_expired).toBeUndefined();
  expect(await signIn(testUserNumber)).toMatchObject({
    status: 403,
    body: { is_user_blocked: true },
  });
});

test('deposits through the checkout and withdrawals change the balance', async () => {
  const { get, post, signIn } = createClient();
  await signIn('9000000002');
  const verify = (order: string) => get(`/wallet/verify?order_id=${order}&source=app`);
  const deposit = async (amount: number, choice: string) => {
    const { body } = await post('/wallet/add-money?source=app', { amount, source: 'app' });
    const { order_id, payment_session_id: session } = body.body;
    // The second press must not credit the deposit again; otherwise the balance below would be
    // 1,000 instead of 500.
    for (const _ of ['once', 'pressed twice'])
      await request(sandbox, 'POST', '/pages/checkout', { session, choice });
    return order_id as string;
  };

  expect((await post('/wallet/add-money', { amount: 24 })).status).toBe(400);
  const paid = (await verify(await deposit(500, 'upi'))).body;
  expect(paid).toMatchObject({ txStatus: 'SUCCESS', orderStatus: 'PAID', amount: 500 });
  expect((await verify(await deposit(300, 'declined'))).body.txStatus).toBe('FAILED');
  // A slow payment stays pending until it is concluded. Neither it nor the declined 300 counts
  // towards the balance of 500.
  const slow = await deposit(100, 'slow');
  expect((await verify(slow)).body).toMatchObject({ txStatus: 'PENDING', orderStatus: 'ACTIVE' });
  expect((await get('/wallet/getwallet')).body.unutilized_amount).toBe(500);
  // The newest transaction comes first, so a limit of 1 returns the slow deposit.
  const [pending] = (await get('/wallet/gettransaction?offset=0&limit=1')).body as never as {
    transaction_id: string;
  }[];
  await request(sandbox, 'POST', `/control/transactions/${pending!.transaction_id}`, {
    outcome: 'success',
  });
  expect((await verify(slow)).body.orderStatus).toBe('PAID');

  await post('/withdrawal/request-otp-verification');
  const otp = sandbox.world.codes.last('9000000002')!;
  const vpa = 'fresh@amber';
  // A wrong code costs one attempt and leaves two; the right code still works afterwards.
  const wrong = await post('/payments/add-vpa', { vpa, otp: 'x' });
  expect(wrong).toMatchObject({ status: 401, body: { remaining_value_otp: 2 } });
  const { beneId } = (await post('/payments/add-vpa', { vpa, otp })).body.data.upi[0];
  // The balance is 500 + 100 = 600 by now, so 601 is just too much.
  expect((await post('/payments/verify-otp-and-withdraw', { beneId, amount: 601 })).status).toBe(
    400,
  );
  const out = await post('/payments/verify-otp-and-withdraw', { beneId, amount: 250, otp: '' });
  expect(out.body).toMatchObject({ transfer_status: 'SUCCESS', acknowledged: true, amount: 250 });

  // A failed payout must leave the balance as it was: 600 - 250 = 350, without the 100.
  sandbox.world.settings.payouts = 'failed';
  const failed = await post('/payments/verify-otp-and-withdraw', { beneId, amount: 100, otp: '' });
  expect(failed.body).toMatchObject({ transfer_status: 'FAILED', acknowledged: false });
  expect((await get('/wallet/getwallet')).body.unutilized_amount).toBe(350);
});

test('a deposit is credited without its tax, and brings its bonus', async () => {
  const { world } = sandbox;
  world.settings.gst = true;
  const user = seedUser(world, '9000000002', { balance: { deposited: 0, bonus: 0 } });
  // Of 31, only about 24.22 would remain without the tax (31 / 1.28), and no deposit is created.
  expect(() => world.deposits.create(user, 31)).toThrow();
  // 128 consists of 100 and 28% tax on it. Only the 100 are credited, and they bring a bonus of
  // 10.
  world.deposits.conclude(world.deposits.create(user, 128).id, 'paid', 'CREDIT CARD');
  expect(world.ledger.balance(user.id)).toMatchObject({ deposited: 100, bonus: 10 });
  // The newest entry comes first, so offset 1 skips one that was booked after the deposit.
  expect(world.ledger.transactions(user.id, { offset: 1, limit: 1 })).toMatchObject([
    { amount: 100, gst_deducted: 28, additional_description: 'CREDIT CARD' },
  ]);
});

test('withdrawals deduct the tax on winnings until it is paid', async () => {
  const { world } = sandbox;
  const { get, post, signIn } = createClient();
  const user = seedUser(world, '9000000002', { balance: { bonus: 10, deposited: 90 } });
  // Of the fee of 50, up to 10 may come from the bonus, and the deposited money covers the other
  // 40. The changes are in hundredths, unlike the amounts passed in: -1000 means 10.
  const entry = world.ledger.pay(user.id, 50, 10, { transaction_type: 'JoinedContest' });
  expect(entry.changes).toEqual({ bonus: -1000, deposited: -4000 });
  world.ledger.credit(user.id, 'winnings', 1040, { transaction_type: 'Won' });
  world.payouts.link(user, 'upi', 'fresh@amber');
  await signIn('9000000002');

  // The 40 of deposited money spent on the fee reduce the winnings, but the 10 of bonus don't:
  // 1040 - 40 = 1000. The tax is 30% of that.
  const { tdsInfo } = (await get('/payments/get-tds-info')).body;
  expect(tdsInfo).toMatchObject({ net_winnings: 1000, pending_tax_liability: 300 });
  const { beneId } = (await get('/payments/payment-methods')).body.payment_methods.upi[0];
  const withdraw = (amount: number) =>
    post('/payments/verify-otp-and-withdraw', { beneId, amount });
  // 30% of 800 is 240, which leaves 60 of the 300 to pay. For the next 250 it would be 75, but
  // only those 60 are deducted.
  expect((await withdraw(800)).body).toMatchObject({ amount: 560, tds_deducted: 240 });
  expect((await withdraw(250)).body).toMatchObject({ amount: 190, tds_deducted: 60 });
  const { body } = await get(
    '/wallet/gettransaction?offset=0&limit=9&transaction_type=TDS_deduction',
  );
  expect(body).toMatchObject([{ amount: 60 }, { amount: 240 }]);

  // A refunded fee increases the net winnings, which are taxed now.
  world.ledger.credit(user.id, 'deposited', 200, { transaction_type: 'Refunded' });
  // Net winnings are now 1200, and the tax on them is 360. With 300 already paid, 60 are due,
  // which is also 30% of 200.
  expect((await withdraw(200)).body).toMatchObject({ amount: 140, tds_deducted: 60 });
  expect((await get('/payments/get-tds-info')).body.tdsInfo.pending_tax_liability).toBe(0);
});

test('identity proofs are reviewed on request, and rejected ones can be replaced', async () => {
  const { world } = sandbox;
  const { get, post, signIn } = createClient();
  await signIn('9000000002');
  const profile = async () => (await get('/auth/profile')).body;
  // Sets the outcome first, then requests the review and moves the clock by six seconds, so that
  // the result is there when the profile is read. The returned status is that of the request, not
  // the outcome.
  const review = async (proofs: typeof world.settings.proofs, fromStore = false) => {
    world.settings.proofs = proofs;
    const body = { initiate_verification: true, is_playstore_build: fromStore };
    const { status } = await post('/withdrawal/verify-account-details', body);
    world.advance(6_000);
    return status;
  };
  const bank = { name: 'Fresh', bankAccount: '1234567', ifsc: 'AMBR0000001' };
  const pan = { pan_number: 'ABCDE1234F', pan_name: 'Fresh', dob: '1990-01-01' };

  await post('/auth/pan-details-new', pan);
  expect(await profile()).toMatchObject({ pan_status: '', pan_number: 'ABCDE1234F' });
  // With only a PAN and no bank account, the request is refused, but the same proofs are accepted
  // with `is_playstore_build`.
  expect(await review('Hold')).toBe(400);
  expect(await review('Rejected', true)).toBe(200);
  expect((await profile()).pan_description).toBeTruthy();

  await post('/auth/pan-details-new', pan);
  await post('/withdrawal/addbeneficiary-new', bank);
  await review('Rejected');
  expect(await profile()).toMatchObject({ pan_status: 'Rejected', beneficiary_status: 'Rejected' });
  // After a rejection, a different account number may take the place of the old one.
  const corrected = { ...bank, bankAccount: '7654321' };
  expect((await post('/withdrawal/addbeneficiary-new', corrected)).status).toBe(200);
  await review('Verified');
  expect(await profile()).toMatchObject({ beneficiary_status: 'Verified' });

  // The access token doesn't last fifteen days, so the client has to sign in again before it
  // unlinks the account.
  world.advance(15 * 24 * 3_600_000);
  await signIn('9000000002');
  await post('/payments/unlink-payment-method', { account_number: '7654321' });
  const { beneficiary_status, beneficiary_description, bank_details } = await profile();
  expect([beneficiary_status, beneficiary_description, bank_details]).toEqual([
    '',
    'Unlinked',
    undefined,
  ]);
});

test('invalid requests get an error message and change nothing', async () => {
  const { get, send, signIn } = createClient();
  await signIn(testUserNumber);
  const before = (await get('/auth/profile')).body;
  // The string payload is JSON that breaks off, which fails in the body parser. The last address
  // ends within a UTF-8 character and can't be decoded, so it reaches no route.
  const requests: [method: string, url: string, payload?: unknown][] = [
    ['POST', '/auth/add-profile-fields-ps', { team_name: 'GoodName', password: 'short' }],
    ['PUT', '/auth/profile', { name: 'Other', dob: '2020-01-01' }],
    ['PUT', '/auth/profile', { name: 'Other', profile_image: '???' }],
    ['POST', '/auth/pan-details-new', { pan_number: 'A', pan_name: 'B', dob: '1990-01-01' }],
    ['POST', '/payments/verify-otp-and-withdraw', { beneId: {}, amount: 'NaN' }],
    ['POST', '/wallet/add-money', [1, 2]],
    ['POST', '/wallet/add-money', '{"amount":'],
    ['GET', '/wallet/gettransaction?offset=-&limit=x'],
    ['GET', '/nowhere'],
    ['GET', '/%E0%A4'],
  ];
  for (const [method, url, payload] of requests) {
    const { status, body } = await send(method, url, payload);
    // The address is part of the comparison only so that a failure shows which request caused it.
    expect([url, status >= 400 && status < 500]).toEqual([url, true]);
    expect(body).toMatchObject({ title: expect.any(String), message: expect.any(String) });
  }
  // Only the address without a route counts as unknown; the undecodable one doesn't.
  expect(takeUnknownRequests()).toEqual(['GET /user/nowhere']);
  expect((await get('/auth/profile')).body).toEqual(before);
});

test('a reset restores the world, and another seed creates a different one', async () => {
  const readEverything = async () => {
    const { get, signIn } = createClient();
    // The tokens are left out, so that only the content of the two worlds is compared.
    const { accesstoken: _a, refreshtoken: _r, ...signedIn } = (await signIn(testUserNumber)).body;
    const reads = ['/auth/profile', '/wallet/getwallet', '/wallet/gettransaction', '/promocode'];
    const responses = await Promise.all(reads.map((url) => get(url)));
    const people = sandbox.world.users.all().map(({ teamName, xp }) => [teamName, xp]);
    return { signedIn, answers: responses, people };
  };
  const first = await readEverything();
  seedUser(sandbox.world, testUserNumber, { teamName: 'Changed', balance: { deposited: 1 } });
  // Without an argument, the seed stays "test", so the changes to the user must be gone.
  sandbox.reset();
  expect(await readEverything()).toEqual(first);
  sandbox.reset('another');
  expect((await readEverything()).people).not.toEqual(first.people);
});

test('control routes refuse unknown fields and change nothing', async () => {
  const number = '9700000001';
  // The field is called `balance` elsewhere. No user has this number yet, so the last check shows
  // that the request was refused before one was created.
  const response = await request(sandbox, 'POST', `/control/users/${number}`, {
    balances: { won: 5 },
  });
  expect(response).toMatchObject({
    status: 400,
    body: { message: expect.stringContaining('"balances"') as string },
  });
  expect(sandbox.world.users.withNumber(number)).toBeUndefined();
});

test('control replaces, drops or delays the next response of a path', async () => {
  const disturb = (payload: object) => request(sandbox, 'POST', '/control/disturb', payload);
  const activities = () => request(sandbox, 'GET', '/user/auth/recent-activities');
  // The path is only the beginning of the address requested below. Each disturbance is used up by
  // one response, so the next starts from normal behaviour.
  await disturb({ path: '/user/auth', status: 502, body: { title: 'Down' } });
  expect(await activities()).toEqual({ status: 502, body: { title: 'Down' } });
  await disturb({ path: '/user/auth', cut: true });
  // A cut connection has no status, so the request itself fails.
  await expect(activities()).rejects.toThrow();
  await disturb({ path: '/user/auth', delay: 60 });
  const sentAt = Date.now();
  expect((await activities()).status).toBe(200);
  // The limit is 5 ms below the delay, since timers and the clock are not exact to the
  // millisecond.
  expect(Date.now() - sentAt).toBeGreaterThanOrEqual(55);
});
