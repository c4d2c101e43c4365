import { APP_VERSION_FILE } from '../core/endpoints';
import { formatClockTime } from '../core/time';
import type { AppVersionFile } from '../core/versionFile';
import { externalHttp } from './http/client';

const PATIENCE = 2000;
const FRESH = 60_000;

let last: { askedAt: number; file: Promise<AppVersionFile | undefined> } | undefined;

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
  const own = {
    askedAt: performance.now(),
    file: fetchVersionFileOrThrow().catch(() => undefined),
  };
  last = own;
  const file = await own.file;
  if (!file && last === own) last = undefined;
  return file;
}

/** The same for who is content with what others have read within a minute: at the start many need it. */
export const getRecentVersionFile = (): Promise<AppVersionFile | undefined> =>
  last && performance.now() - last.askedAt < FRESH ? last.file : fetchVersionFile();

/**
 * For how many more milliseconds the file that was last asked for may hold up the user, who does not need
 * it. What it says is followed when it comes, however late.
 */
export const getVersionFileTimeout = (): number =>
  last ? Math.max(0, last.askedAt + PATIENCE - performance.now()) : 0;
