import type { IncomingMessage } from 'node:http';

import { testUserNumber } from '../../../sandbox/users/people';
import { attribution } from '../../../test/platform/attribution';
import { notifications } from '../../../test/platform/notifications';
import { secrets } from '../../../test/platform/secrets';
import { storage } from '../../../test/platform/storage';
import { clearWebData } from '../../../test/platform/webData';
import { setUpSandbox, takeUnknownRequests } from '../../../test/sandbox';
import { servers } from '../../core/config';
import { EDIT_PROFILE_PS } from '../../core/endpoints';
import { appStorage } from '../../core/storage/storage';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';
import { actions } from '../index';
import { friendRequestIndicator } from '../older/people';
import { recover } from '../payments/lostResponses';
import { http } from './client';
import { post } from './request';

const sandbox = setUpSandbox();
const navigate = jest.fn();
const navigator = {
  navigate,
  navigateByName: navigate,
  goBack: jest.fn(),
  dispatch: jest.fn(),
};

interface ReceivedRequest {
  route: string;
  token?: string;
}
let received: ReceivedRequest[] = [];
sandbox.app.server.on('request', ({ method, url = '', headers }: IncomingMessage) => {
  const token = headers['x-access-token'];
  received.push({ route: `${method} ${url.split('?')[0]}`, token: token && String(token) });
});
const requestsTo = (route: string): ReceivedRequest[] =>
  received.filter((request) => request.route === route);

const REFRESH = 'POST /user/auth/refresh-token';
const REMOVE_PUSH_TOKEN = 'PUT /user/auth/fcm/remove-mobile-token';
const readTokens = (): string[] => [...secrets.values.values()];
const toast = () => store.getState().commonReducer.errorMessage;
const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

function endSession(refreshable: boolean): void {
  const user = sandbox.world.users.withNumber(testUserNumber)!;
  sandbox.world.sessions.end(user, !refreshable);
}

beforeEach(async () => {
  sandbox.reset();
  storage.values.set('fcmToken', 'push-token');
  NavigationService.setTopLevelNavigator(navigator);
  await actions.loginWithPassword(testUserNumber, 'zorvani1', navigator);
  actions.hideErrorMessage();
  navigator.navigate.mockClear();
  received = [];
});

afterEach(async () => {
  await actions.logout(() => {});
  await wait(20);
});

/** The editor always sends all fields. */
const fullProfile = { email: '', name: '', gender: 'Female', state: 'KA', dob: '1994-08-12' };

test('a sign-in keeps its tokens only in the secure storage', async () => {
  await Promise.all([actions.getProfile(), actions.getWalletInfo(), actions.kycUpdateProfile()]);
  expect([...secrets.values.keys()].sort()).toEqual(['accesstoken', 'refreshtoken']);
  const unprotected = JSON.stringify([store.getState(), ...storage.values]);
  expect(unprotected).toContain('AshaXI');
  for (const token of readTokens()) expect(unprotected).not.toContain(token);
});

test('requests with an expired token share one refresh, and are sent again', async () => {
  endSession(true);
  const [expired] = readTokens();
  await Promise.all([actions.getWallet(), actions.getUserStats(), actions.getTDSInfo()]);
  expect(requestsTo(REFRESH)).toHaveLength(1);
  expect(requestsTo('GET /user/wallet/getwallet').map(({ token }) => token)).toEqual([
    expired,
    await appStorage.get('accesstoken'),
  ]);
  expect(store.getState().userReducer.walletBalance.total_amount).toBeGreaterThan(0);
  expect(store.getState().userReducer.userStats).toHaveProperty('rewards');
});

test('a refusal that arrives after the refresh starts no second one', async () => {
  endSession(true);
  sandbox.interference.add({ path: '/user/auth/profile-fields-update', delay: 150 });
  const slowUpdate = actions.updateProfilePS({ ...fullProfile, name: 'Asha & Co', state: 'MH' });
  await actions.getWallet();
  expect(await slowUpdate).toBe(true);
  expect(requestsTo(REFRESH)).toHaveLength(1);
  expect(store.getState().userReducer.userData).toMatchObject({ name: 'Asha & Co', state: 'MH' });
});

test('a request is sent again only once, and only for an expired token', async () => {
  const path = '/user/wallet/getwallet';
  sandbox.interference.add({ path, status: 401, body: { token_expired: true }, times: 2 });
  await actions.getWallet();
  expect(requestsTo('GET /user/wallet/getwallet')).toHaveLength(2);
  expect(requestsTo(REFRESH)).toHaveLength(1);

  sandbox.interference.add({ path, status: 401 });
  await actions.getWallet();
  expect(requestsTo(REFRESH)).toHaveLength(1);
  expect(await appStorage.get('refreshtoken')).toBeTruthy();
});

test('a refused refresh ends the session without an error message', async () => {
  endSession(false);
  await Promise.all([actions.getWallet(), actions.getBonusTree()]);
  expect(store.getState().userReducer.userData.team_name).toBeUndefined();
  expect(secrets.values.size).toBe(0);
  expect(store.getState().commonReducer.showErrorMessage).toBe(false);
  expect(requestsTo(REMOVE_PUSH_TOKEN)).toHaveLength(0);
  await wait(350);
  expect(navigator.navigate.mock.calls).toEqual([['EnterMobile']]);
});

test.each([
  ['a server error', { status: 500 }],
  ["a network's login page", { status: 403, body: '<html>' }],
])(
  'a payment is not made if %s prevents the refresh, and the session goes on',
  async (_, failure) => {
    endSession(true);
    sandbox.interference.add({ path: '/user/auth/refresh-token', times: Infinity, ...failure });
    const find = jest.fn();
    const payment = post(EDIT_PROFILE_PS, fullProfile, { timeout: 100 });
    const result = await recover<unknown, object>(payment, find, {});
    expect(result).toEqual({ ok: false, failed: true, isUnprocessed: true });
    expect(find).not.toHaveBeenCalled();
    expect(navigator.navigate).not.toHaveBeenCalled();

    sandbox.interference.clear();
    await actions.getUserStats();
    expect(store.getState().userReducer.userStats).toHaveProperty('rewards');
  },
);

test('responses that arrive after a logout are dropped', async () => {
  endSession(true);
  sandbox.interference.add({ path: '/user/auth/refresh-token', delay: 100 });
  const refreshed = actions.getWallet();
  await wait(50);
  await actions.logout(navigator.navigate);
  await refreshed;
  expect(secrets.values.size).toBe(0);

  await actions.loginWithPassword(testUserNumber, 'zorvani1', navigator);
  sandbox.interference.add({ path: '/user/auth/profile', delay: 100 });
  const onProfile = jest.fn();
  const profile = actions.getProfile(onProfile);
  await wait(50);
  await actions.logout(navigator.navigate);
  await profile;
  expect(onProfile).not.toHaveBeenCalled();
  expect(store.getState().userReducer.userData.team_name).toBeUndefined();
});

test('a logout unregisters the phone, and removes all data of the user', async () => {
  const accessToken = await appStorage.get('accesstoken');
  store.dispatch(friendRequestIndicator(true));
  await Promise.all([
    actions.getUserProfile(),
    actions.getAllNotification(),
    actions.getSurpriseBonusList(),
    actions.getRewards(),
  ]);
  storage.values.set('MyGraphqlId', 'chat-1');
  storage.values.set('notifee_backgroundSet', '[1]');
  storage.values.set('lineup_backgroundSet', '[1]');
  storage.values.set('@chat_notification', 'true');
  const navigate = jest.fn();
  await actions.logout(navigate);
  await wait(350);

  expect(navigate.mock.calls).toEqual([['EnterMobile']]);
  expect(requestsTo(REMOVE_PUSH_TOKEN)).toEqual([{ route: REMOVE_PUSH_TOKEN, token: accessToken }]);
  expect([...storage.values]).toEqual([['theme', 'dark']]);
  expect(secrets.values.size).toBe(0);
  expect(notifications.cancelAll).toHaveBeenCalled();
  expect(attribution.logout).toHaveBeenCalled();
  expect(clearWebData).toHaveBeenCalled();
  const { commonReducer, ...slices } = store.getState();
  expect(commonReducer.theme).toBe('dark');
  expect(JSON.stringify(slices)).not.toMatch(/Asha|"id":/);
});

test('a logout with an expired token needs no refresh', async () => {
  endSession(true);
  await actions.logout(navigator.navigate);
  await wait(350);
  expect(requestsTo(REFRESH)).toHaveLength(0);
  expect(navigator.navigate.mock.calls).toEqual([['EnterMobile']]);
});

test('a request of a closing screen after the logout does not log out the next user', async () => {
  await actions.logout(navigator.navigate);
  sandbox.interference.add({ path: '/user/auth/refresh-token', delay: 100 });
  await Promise.all([
    actions.getWallet(),
    actions.loginWithPassword(testUserNumber, 'zorvani1', navigator),
  ]);
  await wait(350);
  expect(requestsTo(REFRESH)).toHaveLength(0);
  expect(await appStorage.get('accesstoken')).toBeTruthy();
  expect(navigator.navigate.mock.calls.filter(([route]) => route === 'EnterMobile')).toHaveLength(
    1,
  );
});

test('only servers that need the token get it', async () => {
  const addresses = Object.values(servers).map(({ url }) => `${url}/anything`);
  await Promise.allSettled(addresses.map((url) => http.get(url)));
  const requests = received.filter(({ route }) => route.endsWith('/anything'));
  expect(requests).toHaveLength(addresses.length);
  // The sandbox has no such routes.
  takeUnknownRequests();
  const withToken = requests.filter(({ token }) => token).map(({ route }) => route.split('/')[1]);
  expect(new Set(withToken)).toEqual(
    new Set(['user', 'match', 'event', 'influence-event', 'survey', 'survey-answers', 'chat']),
  );
});

test.each([
  ["a gateway's error", { status: 502 }, 1],
  ['a broken connection', { cut: true }, 2],
])('%s makes the app check for maintenance once', async (_case, failure, minutes) => {
  const now = performance.now();
  jest.spyOn(performance, 'now').mockReturnValue(now + minutes * 60_000);
  sandbox.world.settings.versionFile = { serverMaintenance: true, breakMaintenance: false };
  sandbox.interference.add({ path: '/user/wallet/cashtree-bonus', times: 2, ...failure });
  await Promise.all([actions.getBonusTree(), actions.getBonusTree()]);
  jest.restoreAllMocks();
  expect(toast().title).toBe('Unable to process your request');
  await wait(100);
  expect(requestsTo('GET /files/production/androidapk/verison/appversion.json')).toHaveLength(1);
  expect(store.getState().commonReducer.serverMaintenances).toBe(true);

  sandbox.world.settings.versionFile = { serverMaintenance: false, breakMaintenance: true };
  const onOpen = jest.fn();
  await actions.onServiceMaintanenceCheck(onOpen);
  expect(onOpen).toHaveBeenCalledTimes(1);
  expect(store.getState().commonReducer).toMatchObject({
    serverMaintenances: false,
    breakMaintenance: true,
  });
});

test('every request has a timeout', async () => {
  const request = jest.spyOn(http, 'request').mockResolvedValue({ status: 200, data: {} });
  const form = { email: 'asha@zorvani.example', reason: 'Wallet', message: 'Hello' };
  await Promise.all([actions.getUserStats(), actions.contactUs(form)]);
  const timeouts = request.mock.calls.map(([{ timeout }]) => timeout);
  request.mockRestore();
  expect(timeouts).toEqual([expect.any(Number), expect.any(Number)]);
});
