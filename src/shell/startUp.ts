import { type Actions, actions } from '../api';
import { onServiceMaintanenceCheck } from '../api/hostedFiles/maintenance';
import { fetchVersionFile, getVersionFileTimeout } from '../api/hostedFiles/versionFile';
import { setSessionHeader } from '../api/http/client';
import { loadUnlessPending } from '../api/http/loadUnlessPending';
import type { ProfileResult } from '../api/profile';
import { readStoredUser } from '../api/session/sessionStart';
import * as t from '../core/actionTypes';
import { callAllEvents } from '../core/analytics';
import { withTimeout } from '../core/async/withTimeout';
import { appVersion, isPlaystoreBuild, isProduction } from '../core/config';
import type { UserData } from '../core/records/user';
import { referralStepKey } from '../core/storage/referralStep';
import { appStorage, storeData } from '../core/storage/storage';
import { store } from '../core/store';
import { type AppVersionFile, isOutdated, updateNotice } from '../core/versionFile';
import { device } from '../platform/device';
import { push } from '../platform/push';
import type { Navigation } from './NavigationService';

/** In ms. A token that takes longer is sent when it arrives. */
const TOKEN_TIMEOUT = 2000;

type StartRouteName = 'App' | 'Auth';

/** Returns the route for the stored session. Users without a team name continue their sign-up. */
export const getStartRoute = (user: UserData, accessToken: string | null): StartRouteName =>
  (user.user_id || user.id) && user.team_name && accessToken ? 'App' : 'Auth';

/**
 * Returns the route for a profile that was loaded after a reconnect, or undefined if it doesn't
 * decide that.
 */
export function getStartRouteForProfile(result: ProfileResult = {}): StartRouteName | undefined {
  if ('status' in result && result.status === 401) return 'Auth';
  if (!('phone_verified' in result) || result.phone_verified !== true) return undefined;
  if (result.profile_created === undefined) return undefined;
  return result.profile_created ? 'App' : 'Auth';
}

async function readStartRoute() {
  const [user, accessToken, referralStep] = await Promise.all([
    readStoredUser(),
    appStorage.get('accesstoken'),
    appStorage.get(referralStepKey),
  ]);
  return { startRoute: getStartRoute(user, accessToken), user, accessToken, referralStep };
}

async function loadMatches(): Promise<void> {
  const { startRoute, referralStep } = await readStartRoute();
  // The user may stay at the referral step until these matches have begun.
  if (startRoute !== 'App' || referralStep) return;
  await Promise.all([
    loadUnlessPending(actions.getLiveMatches),
    loadUnlessPending(actions.getUpcomingMatches),
  ]);
}

let matchesPreload = Promise.resolve();

/** Loads the matches before anything is rendered, since most starts lead to home. */
export const preloadMatches = (): void => void (matchesPreload = loadMatches());

/** Resolves when `preloadMatches` has finished. */
export const whenMatchesPreloaded = (): Promise<void> => matchesPreload;

type StartActions = Pick<
  Actions,
  'addFcm' | 'getProfile' | 'getRestrictedStates' | 'storeDeviceInfo'
>;

/** Stores the push token, and sends it to the servers if the user is signed in. */
export async function registerToken(token: string | null, actions: StartActions): Promise<void> {
  if (!token) return;
  // Every start waits for this function, but need not wait for the disk.
  void storeData('fcmToken', token);
  const accessToken = await appStorage.get('accesstoken');
  if (accessToken) void actions.addFcm(token, accessToken);
}

/** Subscribes once, since tokens can change for as long as the app runs. */
let isFollowingTokens = false;

function followTokens(actions: StartActions): void {
  if (isFollowingTokens) return;
  isFollowingTokens = true;
  push.onTokenRefresh((token) => void registerToken(token, actions).catch(console.warn));
}

/** Decides where the app starts, and prepares the session. */
export function startUp(
  actions: StartActions,
  navigate: Navigation['navigate'],
  onMaintenance: (isOn: boolean) => void,
) {
  let newVersionAvailable = false;
  let serverMaintenance = false;
  let startRoute: StartRouteName | undefined;

  /** Opens the route, or the referral step if the user has not finished it. */
  const open = (route: StartRouteName, referralStep: string | null): void =>
    navigate(route === 'App' && referralStep ? 'ReferralCode' : route);

  async function bootstrap(): Promise<void> {
    const stored = await readStartRoute();
    startRoute = stored.startRoute;
    if (startRoute === 'App') {
      setSessionHeader(stored.accessToken ?? '');
      const { id = stored.user.user_id, user_id = id, team_name } = stored.user;
      // The rules for playing with money need these fields before the profile is loaded.
      const { dob, state, aadhar_status, email_verified, pan_status, beneficiary_status } =
        stored.user;
      const kycStatus = { aadhar_status, email_verified, pan_status, beneficiary_status };
      const userData = { id, user_id, team_name, dob, state, ...kycStatus };
      store.dispatch({ type: t.LOGIN, userData });
      void loadUnlessPending(actions.getProfile);
    }
    open(startRoute, stored.referralStep);
  }

  /** Applies the version file. Returns true if the native build must be updated first. */
  function applyVersionFile(file?: AppVersionFile): boolean {
    newVersionAvailable = file !== undefined && isOutdated(file);
    serverMaintenance = file?.serverMaintenance === true;
    onMaintenance(serverMaintenance);
    if (file?.breakMaintenance) onServiceMaintanenceCheck(undefined, true);
    if (!file || !newVersionAvailable) return false;

    if (isPlaystoreBuild) {
      callAllEvents('dashboard_app_update', store.getState().userReducer.userData.user_id);
    }
    navigate('AppUpdate', { ...updateNotice(file) });
    return true;
  }

  /** Opens the app, unless the native build must be updated first. */
  async function checkForAPKUpdates(versionFile = fetchVersionFile()): Promise<void> {
    const file = await withTimeout(versionFile, getVersionFileTimeout());
    if (applyVersionFile(file)) return;
    await bootstrap();
    if (!file) void versionFile.then((lateFile) => lateFile && applyVersionFile(lateFile));
  }

  function sendDeviceInfo(): void {
    // Undefined after a cold start.
    const { user_id } = store.getState().userReducer.userData;
    const os = `${device.systemName} ${device.apiLevel}`;
    void actions.storeDeviceInfo(user_id, os, `${device.brand} ${device.model}`, appVersion);
  }

  async function run(): Promise<void> {
    const file = fetchVersionFile();
    const registered = push.getToken().then((token) => registerToken(token, actions));
    await withTimeout(registered.catch(console.warn), TOKEN_TIMEOUT);
    setTimeout(() => followTokens(actions), 50);
    await checkForAPKUpdates(file);
    // The next screen renders first.
    setTimeout(() => {
      // Home sends the same data, with the user's id.
      if (isProduction && startRoute !== 'App') sendDeviceInfo();
      void loadUnlessPending(actions.getRestrictedStates);
    });
  }

  /** After a reconnect, the profile may decide where to go before `run` does. */
  async function loadProfile(): Promise<void> {
    const accessToken = await appStorage.get('accesstoken');
    if (!accessToken) return;
    await actions.getProfile((result) => {
      const startRoute = getStartRouteForProfile(result);
      if (!startRoute || newVersionAvailable || serverMaintenance) return;
      void appStorage.get(referralStepKey).then((step) => open(startRoute, step));
    });
  }

  return { run, bootstrap, checkForAPKUpdates, loadProfile };
}
