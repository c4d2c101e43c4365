import * as t from '../core/actionTypes';
import { appAPKVersion, appIOSVersion } from '../core/config';
import { sameId } from '../core/records/id';
import type { UserData } from '../core/records/user';
import { appStorage, getAsyncStorageItem, storeData } from '../core/storage';
import type { Dispatch } from '../core/store';
import { storeUser } from '../core/storeUser';
import { getThemeForAuto } from '../core/theme';
import { formatTimestamp } from '../core/time';
import { attribution } from '../platform/attribution';
import { device } from '../platform/device';
import { setSessionHeader } from './http/client';
import { addFcm } from './session';

/** What signing in answers beside the profile. The tokens go to the protected store and nowhere else. */
export interface Tokens {
  accesstoken?: string;
  refreshtoken?: string;
}

/** An answer of the servers without the session's secrets. */
export function withoutTokens<T extends object>(response: T): Omit<T, keyof Tokens> {
  const { accesstoken: _access, refreshtoken: _refresh, ...profile } = response as T & Tokens;
  return profile;
}

export const readStoredUser = async (): Promise<UserData> =>
  (await getAsyncStorageItem<UserData>('userData')) ?? {};

/** The user's stored record with the answer's fields laid over it. That of somebody else counts as none. */
export async function mergeWithStoredUser(response: UserData & Tokens): Promise<UserData> {
  const stored = withoutTokens(await readStoredUser());
  const isOtherUser = stored.user_id && response.id && !sameId(stored.user_id, response.id);
  return { ...(!isOtherUser && stored), ...withoutTokens(response) };
}

/**
 * Puts a profile in the place of the stored record. Whose it is stays, also where the answer does not
 * say so: the next start of the app goes by it.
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
 * Makes an answer the current session: from here on every request speaks for this user. Whoever waits
 * for the end knows that the app, closed now, would open signed in.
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

/** The user's own choice, as it is stored under "selected_theme". */
export const selectedTheme = (response: { theme?: string | null }): string =>
  response.theme?.toLowerCase() || 'dark';

export function applyTheme(dispatch: Dispatch, response: { theme?: string | null }): void {
  const userSelectedTheme = response.theme?.toLowerCase() || undefined;
  const theme = userSelectedTheme === 'auto' ? getThemeForAuto() : (userSelectedTheme ?? 'dark');
  dispatch({ type: t.CHANGE_THEME, theme, userSelectedTheme });
  void storeData('theme', theme);
}

/** Registers the phone for push messages with the session just begun, when it has a push token. */
export async function registerPushToken(dispatch: Dispatch, accessToken?: string): Promise<void> {
  const pushToken = await appStorage.get('fcmToken');
  if (pushToken) void dispatch(addFcm(pushToken, accessToken ?? ''));
}

export const currentTimestamp = (): string => formatTimestamp(new Date());

export const nativeVersion = device.os === 'ios' ? appIOSVersion : appAPKVersion;

/** The attribution service's standard event for a finished registration or sign-in. */
export function logRegistration(name: string, values: Record<string, unknown>): void {
  attribution.logRegistration({
    alias: name,
    transaction_id: name,
    description: name,
    registration_id: name,
    customData: { eventName: name, eventValues: JSON.stringify(values) },
  });
}
