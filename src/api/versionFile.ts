import { APP_VERSION_FILE } from '../core/endpoints';
import { formatClockTime } from '../core/time';
import type { AppVersionFile } from '../core/versionFile';
import { externalHttp } from './http/client';

const TIMEOUT = 2000;
const MAX_AGE = 60_000;

let lastRequest: { sentAt: number; file: Promise<AppVersionFile | undefined> } | undefined;

/** Whether it says something of the builds or of the servers. What others say would lock everybody out. */
const isVersionFile = (data: unknown): data is AppVersionFile =>
  typeof data === 'object' &&
  data !== null &&
  ['app', 'playstore', 'serverMaintenance', 'breakMaintenance'].some((name) => name in data);

/** Asks for the hosted version file, past the caches. Fails without a connection. */
export async function fetchVersionFileOrThrow(): Promise<AppVersionFile | undefined> {
  const params = { t: formatClockTime(new Date()) };
  const { status, data } = await externalHttp.get<unknown>(APP_VERSION_FILE, { params });
  return status === 200 && isVersionFile(data) ? data : undefined;
}

/** The hosted version file as it is now; nothing when it is missing, broken or does not come. */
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

/** The same for who is content with what others have read within a minute: at the start many need it. */
export const getRecentVersionFile = (): Promise<AppVersionFile | undefined> =>
  lastRequest && performance.now() - lastRequest.sentAt < MAX_AGE
    ? lastRequest.file
    : fetchVersionFile();

/**
 * For how many more milliseconds the file that was last asked for may hold up the user, who does not need
 * it. What it says is followed when it comes, however late.
 */
export const getVersionFileTimeout = (): number =>
  lastRequest ? Math.max(0, lastRequest.sentAt + TIMEOUT - performance.now()) : 0;
