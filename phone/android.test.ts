import assert from 'node:assert/strict';
import { test } from 'node:test';
import { choosePicks } from '../e2e/squadSteps';
import { createSandbox } from '../sandbox/server';
import { testUserNumber } from '../sandbox/users/people';
import { getSportRules } from '../src/componentsv2/squad/rules/sportRules';
import { Phone } from './phone';
import { signIn } from './signIn';

void test(
  'the Android release joins a league, saves a squad, chats, and takes a deposit',
  { timeout: 300_000 },
  async () => {
    const sandbox = createSandbox({ log() {} });
    const { world } = sandbox;
    const asha = world.users.withNumber(testUserNumber)!;
    const rival = world.users.withNumber('9100000155')!;
    const total = () => world.ledger.walletBalance(asha.id).total_amount;
    const address = await sandbox.listen(0);

    const phone = new Phone(address);
    phone.open();
    await signIn(phone, world, testUserNumber);

    const matches = world.matches.matches.filter((match) => match.isUpcoming);
    const match = matches.find(({ squads }) => squads.of(asha).length > 1)!;
    const league = match.leagues.find(
      ({ freeSlots, record }) =>
        freeSlots > 1 &&
        record.entry_fee > 0 &&
        record.entry_fee <= 100 &&
        !record.winning_amount_splitup.new_user_league,
    )!;
    const before = total();
    phone.openRoute('JoinLeague', { league_id: league.record.id, match_id: match.id });
    await phone.pressUntilVisible('League Joined Successfully', /^JOIN (WITH|FOR)/);
    assert.equal(before - total(), league.record.entry_fee);

    // Football squads have no supersub to choose.
    const other = matches.find(
      ({ record, squads }) => record.sport_id === 2 && squads.of(asha).length === 0,
    )!;
    const picks = choosePicks(sandbox, other);
    phone.openRoute('PickSquad', { matchId: other.id, sportId: other.record.sport_id });
    for (const { role, title } of getSportRules(other.record.sport_id).roles) {
      await phone.press(new RegExp(`^${title}\\b`));
      for (const { name } of picks.filter((pick) => pick.role === role)) {
        await phone.press(new RegExp(`^${name}`));
      }
    }
    await phone.pressUntilVisible(`Captain: ${picks[0]!.name}`, 'Proceed');
    await phone.press(`Captain: ${picks[0]!.name}`);
    await phone.press(`Vice-captain: ${picks[1]!.name}`);
    await phone.pressUntilVisible('pick squad 2', 'save squad');
    assert.equal(other.squads.of(asha).length, 1);

    phone.openRoute('OtherUser', { user_id: rival.id, friendDetails: { friendId: rival.id } });
    await phone.type('Send Message', 'Ready for tonight?');
    await phone.press('Send');
    await phone.waitFor('Ready for tonight?');

    const left = total();
    phone.openRoute('AddMoney', { deposit_amount: 59 });
    const order = await phone.pressUntil('The checkout', () => phone.orders[0], 'ADD MONEY');
    phone.emit('appStateDidChange', { app_state: 'background' });
    world.deposits.conclude(order, 'paid');
    phone.emit('appStateDidChange', { app_state: 'active' });
    phone.emit('cfSuccess', order);
    await phone.waitFor('Deposit Success.');
    assert.equal(total() - left, 59);
    phone.close();

    const reopened = new Phone(address, phone);
    const room = `${asha.id}_${rival.id}`;
    const data = {
      type: 'chat',
      tag: room,
      friendId: `${rival.id}`,
      title: rival.teamName,
      body: 'Yes!',
    };
    const task = 'ReactNativeFirebaseMessagingHeadlessTask';
    reopened.call('AppRegistry', 'startHeadlessTask', 1, task, { messageId: '1', data });
    await reopened.waitUntil('The message', () =>
      reopened.notifications.find(({ body }) => body === 'Yes!'),
    );
    reopened.close();

    const next = new Phone(address, phone);
    next.open();
    await next.waitFor('My Matches');
    next.loadAllModules();
    next.close();
    await sandbox.close();
  },
);

void test(
  'the Android release logs out, and downloads its update',
  { timeout: 300_000 },
  async () => {
    const sandbox = createSandbox({ log() {} });
    const phone = new Phone(await sandbox.listen(0));
    phone.open();
    await signIn(phone, sandbox.world, testUserNumber);
    phone.openRoute('OthersScreen');
    await phone.pressUntilVisible('Are you sure you want to logout?', 'Logout');
    await phone.press('Logout');
    await signIn(phone, sandbox.world, testUserNumber);
    phone.openRoute('AppUpdate');
    await phone.pressUntilVisible('APK Downloaded Successfully !', 'Update now to play');
    phone.close();
    await sandbox.close();
  },
);
