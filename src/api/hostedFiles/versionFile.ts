import { APP_VERSION_FILE } from '../../core/endpoints';
import { formatClockTime } from '../../core/format/time';
import type { AppVersionFile } from '../../core/versionFile';
import { externalHttp } from '../http/client';

/** In ms. How long the user waits for the file at most. */
const TIMEOUT = 2000;
/** In ms. */
const MAX_AGE = 60_000;

let lastRequest: { sentAt: number; file: Promise<AppVersionFile | undefined> } | undefined;

/**
 * False for responses of others, such as the login page of a network. They must not lock users out
 * of the app.
 */
const isVersionFile = (data: unknown): data is AppVersionFile =>
  typeof data === 'object' &&
  data !== null &&
  ['app', 'playstore', 'serverMaintenance', 'breakMaintenance'].some((name) => name in data);

/** Loads the hosted version file, and bypasses caches. Throws without a connection. */
export async function fetchVersionFileOrThrow(): Promise<AppVersionFile | undefined> {
  const params = { t: formatClockTime(new Date()) };
  const { status, data } = await externalHttp.get<unknown>(APP_VERSION_FILE, { params });
  return status === 200 && isVersionFile(data) ? data : undefined;
}

/** Returns undefined if the file is missing or broken, or cannot be loaded. */
export async function fetchVersionFile(): Promise<AppVersionFile | undefined> {
  const request = {
    sentAt: performance.now(),
    file: fetchVersionFileOrThrow().catch(() => undefined),
  };
  lastRequest = request;
  const file = await request.file;
  if (!file && lastRequest === request) lastRequest = undefined;
  return file;
}

/**
 * Returns the file of an earlier call if that is at most a minute old. Several parts of the app
 * need it at the start.
 */
export const getRecentVersionFile = (): Promise<AppVersionFile | undefined> =>
  lastRequest && performance.now() - lastRequest.sentAt < MAX_AGE
    ? lastRequest.file
    : fetchVersionFile();

/**
 * Returns how many ms the user may still be kept waiting for the file. If it arrives later, the app
 * still applies it.
 */
export const getVersionFileTimeout = (): number =>
  lastRequest ? Math.max(0, lastRequest.sentAt + TIMEOUT - performance.now()) : 0;
