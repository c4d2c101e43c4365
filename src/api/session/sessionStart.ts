import * as t from '../../core/actionTypes';
import { appAPKVersion, appIOSVersion } from '../../core/config';
import { formatTimestamp } from '../../core/format/time';
import { getThemeForAuto } from '../../core/getThemeForAuto';
import { sameId } from '../../core/records/id';
import type { UserData } from '../../core/records/user';
import { appStorage, getAsyncStorageItem, storeData } from '../../core/storage/storage';
import { storeUser } from '../../core/storage/storeUser';
import type { Dispatch } from '../../core/store';
import { attribution } from '../../platform/attribution';
import { device } from '../../platform/device';
import { setSessionHeader } from '../http/client';
import { addFcm } from './session';

/** The tokens of a session. They are kept only in the secure storage. */
export interface Tokens {
  accesstoken?: string;
  refreshtoken?: string;
}

export function withoutTokens<T extends object>(response: T): Omit<T, keyof Tokens> {
  const { accesstoken: _access, refreshtoken: _refresh, ...profile } = response as T & Tokens;
  return profile;
}

export const readStoredUser = async (): Promise<UserData> =>
  (await getAsyncStorageItem<UserData>('userData')) ?? {};

/**
 * Returns the stored user with the fields of the response. Ignores the stored data if it belongs to
 * another user.
 */
export async function mergeWithStoredUser(response: UserData & Tokens): Promise<UserData> {
  const stored = withoutTokens(await readStoredUser());
  const isOtherUser = stored.user_id && response.id && !sameId(stored.user_id, response.id);
  return { ...(!isOtherUser && stored), ...withoutTokens(response) };
}

/**
 * Replaces the stored user by a profile. Keeps the id and the team name if the response lacks them,
 * since the next start of the app needs them.
 */
export async function replaceStoredUser(response: UserData & Tokens): Promise<UserData> {
  const stored = await readStoredUser();
  const profile = withoutTokens(response);
  const id = profile.id ?? profile.user_id ?? stored.id ?? stored.user_id;
  const team_name = profile.team_name ?? stored.team_name;
  const userData = {
    ...profile,
    ...(id !== undefined && { id, user_id: profile.user_id ?? id }),
    ...(team_name !== undefined && { team_name }),
  };
  void storeUser(userData);
  return userData;
}

/**
 * Starts a session: from now on, all requests are sent for this user. Once this resolves, the user
 * stays signed in after a restart.
 */
export async function writeSession(
  userData: UserData,
  { accesstoken = '', refreshtoken = '' }: Tokens,
): Promise<void> {
  setSessionHeader(accesstoken);
  await Promise.all([
    storeUser(userData),
    storeData('accesstoken', accesstoken),
    storeData('refreshtoken', refreshtoken),
  ]);
}

/** The theme that the user has chosen: "auto", "light" or "dark". */
export const selectedTheme = (response: { theme?: string | null }): string =>
  response.theme?.toLowerCase() || 'dark';

export function applyTheme(dispatch: Dispatch, response: { theme?: string | null }): void {
  const userSelectedTheme = response.theme?.toLowerCase() || undefined;
  const theme = userSelectedTheme === 'auto' ? getThemeForAuto() : (userSelectedTheme ?? 'dark');
  dispatch({ type: t.CHANGE_THEME, theme, userSelectedTheme });
  void storeData('theme', theme);
}

/** Registers the phone for push messages to this user if it has a push token. */
export async function registerPushToken(dispatch: Dispatch, accessToken?: string): Promise<void> {
  const pushToken = await appStorage.get('fcmToken');
  if (pushToken) void dispatch(addFcm(pushToken, accessToken ?? ''));
}

export const currentTimestamp = (): string => formatTimestamp(new Date());

export const nativeVersion = device.os === 'ios' ? appIOSVersion : appAPKVersion;

/** Logs a sign-up, sign-in or similar step with the attribution service. */
export function logRegistration(name: string, values: Record<string, unknown>): void {
  attribution.logRegistration({
    alias: name,
    transaction_id: name,
    description: name,
    registration_id: name,
    customData: { eventName: name, eventValues: JSON.stringify(values) },
  });
}
