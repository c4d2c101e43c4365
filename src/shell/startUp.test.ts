import { push } from '../../test/platform/push';
import { storage } from '../../test/platform/storage';
import { actions as creators } from '../api';
import { onServiceMaintanenceCheck } from '../api/hostedFiles/maintenance';
import { fetchVersionFile } from '../api/hostedFiles/versionFile';
import { http } from '../api/http/client';
import type { ProfileResult } from '../api/profile';
import { appAPKVersion } from '../core/config';
import { referralStepKey } from '../core/storage/referralStep';
import { appStorage, storeData } from '../core/storage/storage';
import { store } from '../core/store';
import type { AppVersionFile } from '../core/versionFile';
import {
  getStartRoute,
  getStartRouteForProfile,
  preloadMatches,
  startUp,
  whenMatchesPreloaded,
} from './startUp';

jest.mock('../api/hostedFiles/versionFile');
jest.mock('../api/hostedFiles/maintenance');
jest.useFakeTimers();

const never = () => new Promise<never>(() => {});
const asha = { id: 5, team_name: 'AshaXI', dob: '1994-08-12', state: 'KA' };

const current: AppVersionFile = { app: { android: { current_version: appAPKVersion } } };
const newer: AppVersionFile = {
  app: { android: { current_version: '9', image_url: 'new.png', redirect_to_web: true } },
};

const actions = {
  addFcm: jest.fn(),
  getProfile: jest.fn(),
  getRestrictedStates: jest.fn(),
  storeDeviceInfo: jest.fn(),
};
const navigate = jest.fn();
const onMaintenance = jest.fn();
const createStart = () => startUp(actions, navigate, onMaintenance);

beforeEach(async () => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.mocked(fetchVersionFile).mockResolvedValue(current);
  Object.values(actions).forEach((action) => action.mockResolvedValue(undefined));
  await storeData('userData', JSON.stringify(asha));
  await storeData('accesstoken', 'token');
});

test.each([
  ['a user with a session', asha, 'token', 'App'],
  ['a user with `user_id` instead of `id`', { user_id: 5, team_name: 'AshaXI' }, 'token', 'App'],
  ['a user without a team name', { id: 5 }, 'token', 'Auth'],
  ['a user without a session', asha, null, 'Auth'],
  ['a user without an id', { team_name: 'AshaXI' }, 'token', 'Auth'],
  ['a new user', {}, null, 'Auth'],
])('%s starts at %s', (_, user, accessToken, startRoute) => {
  expect(getStartRoute(user, accessToken)).toBe(startRoute);
});

test.each<[ProfileResult, string | undefined]>([
  [{ phone_verified: true, profile_created: true }, 'App'],
  [{ phone_verified: true, profile_created: false }, 'Auth'],
  [{ phone_verified: false, profile_created: true }, undefined],
  [{ status: 401 }, 'Auth'],
  [{ status: 500 }, undefined],
  [{}, undefined],
])('the profile %j after a reconnect opens %s', (reply, startRoute) => {
  expect(getStartRouteForProfile(reply)).toBe(startRoute);
});

test('matches are loaded again when the app reopens in the same process', async () => {
  jest.spyOn(creators, 'getLiveMatches').mockResolvedValue(true);
  const getUpcomingMatches = jest.spyOn(creators, 'getUpcomingMatches').mockResolvedValue(true);
  for (const times of [1, 2]) {
    preloadMatches();
    await whenMatchesPreloaded();
    expect(getUpcomingMatches).toHaveBeenCalledTimes(times);
  }
});

/** Returns the first route that opens, and after how many seconds. */
async function start() {
  const startTime = Date.now();
  let seconds = -1;
  navigate.mockImplementation(() => (seconds = Math.round((Date.now() - startTime) / 100) / 10));
  void createStart().run();
  await jest.advanceTimersByTimeAsync(20_000);
  return { startRoute: navigate.mock.calls[0]?.[0] as unknown, seconds };
}

test('a start loads the user and registers the push token', async () => {
  expect(await start()).toEqual({ startRoute: 'App', seconds: 0 });
  expect(actions.addFcm).toHaveBeenCalledWith('push-token', 'token');
  expect(actions.getProfile).toHaveBeenCalledWith();
  expect(actions.getRestrictedStates).toHaveBeenCalled();
  // Home sends the device info.
  expect(actions.storeDeviceInfo).not.toHaveBeenCalled();
  expect(http.defaults.headers.common['x-access-token']).toBe('token');
  // The profile is not loaded, but the stored fields are enough to play for money.
  expect(store.getState().userReducer.userData).toMatchObject({ ...asha, user_id: asha.id });

  push.refreshToken('next-token');
  await jest.advanceTimersByTimeAsync(0);
  expect(actions.addFcm).toHaveBeenLastCalledWith('next-token', 'token');
});

test.each<[string, () => void, { startRoute: string; seconds: number }]>([
  [
    'a missing version file',
    () => jest.mocked(fetchVersionFile).mockResolvedValue(undefined),
    { startRoute: 'App', seconds: 0 },
  ],
  [
    'a messaging service that fails',
    () => push.getToken.mockRejectedValueOnce(new Error('No play services')),
    { startRoute: 'App', seconds: 0 },
  ],
  [
    'a messaging service that never responds',
    () => push.getToken.mockImplementationOnce(never),
    { startRoute: 'App', seconds: 2 },
  ],
  [
    'a missing push token and version file',
    () => {
      push.getToken.mockImplementationOnce(never);
      jest.mocked(fetchVersionFile).mockImplementation(never);
    },
    { startRoute: 'App', seconds: 2 },
  ],
  [
    'a storage that is slow to write',
    () => jest.spyOn(storage, 'set').mockImplementation(never),
    { startRoute: 'App', seconds: 0 },
  ],
])('%s does not block the start', async (_, causeFault, outcome) => {
  causeFault();
  expect(await start()).toEqual(outcome);
});

test('an outdated build opens the update, maintenance still opens the app', async () => {
  jest.mocked(fetchVersionFile).mockResolvedValue(newer);
  await start();
  const notice = { image_url: 'new.png', redirect_to_web: true };
  expect(navigate.mock.calls).toEqual([['AppUpdate', expect.objectContaining(notice)]]);

  navigate.mockClear();
  const maintenanceFile = { ...current, serverMaintenance: true, breakMaintenance: true };
  jest.mocked(fetchVersionFile).mockResolvedValue(maintenanceFile);
  expect(await start()).toMatchObject({ startRoute: 'App' });
  expect(onMaintenance).toHaveBeenLastCalledWith(true);
  expect(onServiceMaintanenceCheck).toHaveBeenCalled();
});

test('a late version file still opens the update', async () => {
  jest.mocked(fetchVersionFile).mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 9000));
    return newer;
  });
  await start();
  expect(navigate.mock.calls).toEqual([['App'], ['AppUpdate', expect.anything()]]);
});

test('a start that opens the sign-in sends the device info', async () => {
  await appStorage.remove(['userData']);
  expect(await start()).toMatchObject({ startRoute: 'Auth' });
  expect(actions.storeDeviceInfo.mock.calls[0]?.slice(1, 3)).toEqual(['Android 34', 'Test Phone']);
});

test('a reconnect loads the profile, but does not skip updates or maintenance', async () => {
  actions.getProfile.mockImplementation(async (reply?: (response: ProfileResult) => void) =>
    reply?.({ status: 401 }),
  );
  const reconnect = async (file: AppVersionFile) => {
    jest.mocked(fetchVersionFile).mockResolvedValue(file);
    const { checkForAPKUpdates, loadProfile } = createStart();
    await checkForAPKUpdates();
    navigate.mockClear();
    await loadProfile();
    return navigate.mock.calls;
  };
  expect(await reconnect(current)).toEqual([['Auth']]);
  expect(await reconnect(newer)).toEqual([]);
  expect(await reconnect({ ...current, serverMaintenance: true })).toEqual([]);
});

test('an unfinished referral step opens again, also if a reconnect decides the route', async () => {
  await storeData(referralStepKey, 'open');
  actions.getProfile.mockImplementation(async (reply?: (response: ProfileResult) => void) =>
    reply?.({ phone_verified: true, profile_created: true }),
  );
  await start();
  await createStart().loadProfile();
  await jest.advanceTimersByTimeAsync(0);
  expect(navigate.mock.calls).toEqual([['ReferralCode'], ['ReferralCode']]);
  await appStorage.remove([referralStepKey]);
});
