import { type Actions, actions } from '../api';
import { setSessionHeader } from '../api/http/client';
import { onServiceMaintanenceCheck } from '../api/maintenance';
import type { ProfileReply } from '../api/profile';
import { storedUser } from '../api/sessionStart';
import { readVersionFile } from '../api/versionFile';
import { callAllEvents } from '../core/analytics';
import { appVersion, isPlaystoreBuild, isProduction } from '../core/config';
import type { UserData } from '../core/records/user';
import { appStorage } from '../core/storage';
import { store } from '../core/store';
import { isOutdated, updateNotice } from '../core/versionFile';
import { device } from '../platform/device';
import { push } from '../platform/push';
import type { Navigation } from './NavigationService';

const PATIENCE = 5000;

/** What the step comes to; nothing when it fails or takes too long, since the user waits meanwhile. */
function inTime<Outcome>(step: Promise<Outcome>): Promise<Outcome | undefined> {
  const failed = (error: unknown) => {
    console.warn(error);
  };
  return new Promise((resolve) => {
    const timer = setTimeout(resolve, PATIENCE);
    void step.catch(failed).then((outcome) => {
      clearTimeout(timer);
      resolve(outcome ?? undefined);
    });
  });
}

type Entrance = 'App' | 'Auth';

/** Where what is stored on the phone leads to. A sign-up that stopped before the team name goes on there. */
export const entranceFor = (user: UserData, accessToken: string | null): Entrance =>
  (user.user_id || user.id) && user.team_name && accessToken ? 'App' : 'Auth';

/** Where a profile leads to that was asked for when the connection came back. */
export function entranceForProfile(reply: ProfileReply = {}): Entrance | undefined {
  if ('status' in reply && reply.status === 401) return 'Auth';
  if (!('phone_verified' in reply) || reply.phone_verified !== true) return undefined;
  if (reply.profile_created === undefined) return undefined;
  return reply.profile_created ? 'App' : 'Auth';
}

async function findEntrance() {
  const stored = await inTime(Promise.all([storedUser(), appStorage.get('accesstoken')]));
  const [user = {}, accessToken = null] = stored ?? [];
  return { entrance: entranceFor(user, accessToken), accessToken };
}

async function loadMatches(): Promise<void> {
  if ((await findEntrance()).entrance !== 'App') return;
  await Promise.all([actions.getLiveMatches(), actions.getUpcomingMatches()]);
}

let asked: Promise<void> | undefined;

/** Most starts lead home, so its matches are on their way before anything is drawn. */
export const askForMatches = (): void => void (asked ??= loadMatches());

/** Ends when the matches that the start has asked for are there; nothing when it has not. */
export const firstMatches = (): Promise<void> | undefined => asked;

type StartActions = Pick<
  Actions,
  'addFcm' | 'getProfile' | 'getRestrictedStates' | 'storeDeviceInfo'
>;

/** Sends the phone's push token to the servers, once there is a session that it belongs to. */
export async function registerToken(token: string | null, actions: StartActions): Promise<void> {
  if (!token) return;
  await appStorage.set('fcmToken', token);
  const accessToken = await appStorage.get('accesstoken');
  if (accessToken) void actions.addFcm(token, accessToken);
}

/** Tokens change at any time, so this is heard for as long as the app runs. */
let isHearingTokens = false;

function followTokens(actions: StartActions): void {
  if (isHearingTokens) return;
  isHearingTokens = true;
  push.onTokenRefresh((token) => void registerToken(token, actions).catch(console.warn));
}

/** The way from the first picture into the app. */
export function startUp(
  actions: StartActions,
  navigate: Navigation['navigate'],
  onMaintenance: (isOn: boolean) => void,
) {
  let newVersionAvailable = false;
  let serverMaintenance = false;
  let isConnected: boolean | null = null;

  async function bootstrap(): Promise<void> {
    const { entrance, accessToken } = await findEntrance();
    if (entrance === 'App') {
      setSessionHeader(accessToken ?? '');
      void actions.getProfile();
    }
    navigate(entrance);
  }

  /** Lets the user in, unless the native build must be replaced first. */
  async function checkForAPKUpdates(asked = readVersionFile()): Promise<void> {
    const file = await asked;
    newVersionAvailable = file !== undefined && isOutdated(file);
    serverMaintenance = file?.serverMaintenance === true;
    onMaintenance(serverMaintenance);
    if (file?.breakMaintenance) onServiceMaintanenceCheck(undefined, true);
    if (!file || !newVersionAvailable) return bootstrap();

    if (isPlaystoreBuild) {
      callAllEvents('dashboard_app_update', store.getState().userReducer.userData.user_id);
    }
    navigate('AppUpdate', { ...updateNotice(file) });
  }

  function tellPhone(): void {
    // Nobody is known yet on a cold start.
    const { user_id } = store.getState().userReducer.userData;
    const os = `${device.systemName} ${device.apiLevel}`;
    void actions.storeDeviceInfo(user_id, os, `${device.brand} ${device.model}`, appVersion);
  }

  async function run(): Promise<void> {
    const versionFile = readVersionFile();
    await inTime(push.token().then((token) => registerToken(token, actions)));
    setTimeout(() => followTokens(actions), 50);
    await checkForAPKUpdates(versionFile);
    // The next screen is drawn first.
    setTimeout(() => {
      if (isProduction) tellPhone();
      void actions.getRestrictedStates();
    });
  }

  /** A connection that comes back while the user still waits may tell sooner where to go. */
  async function askProfile(): Promise<void> {
    const accessToken = await appStorage.get('accesstoken').catch(() => null);
    if (!accessToken) return;
    await actions.getProfile((reply) => {
      const entrance = entranceForProfile(reply);
      if (entrance && !newVersionAvailable && !serverMaintenance) navigate(entrance);
    });
  }

  function followConnection(connected: boolean | null): void {
    if (isConnected === false && connected) void askProfile();
    isConnected = connected;
  }

  return { run, bootstrap, checkForAPKUpdates, followConnection };
}
