import { APP_VERSION_FILE } from '../core/endpoints';
import { clockTime } from '../core/time';
import type { AppVersionFile } from '../core/versionFile';
import { outside } from './http/client';

const PATIENCE = 5000;

/** Asks for the hosted version file, past the caches. */
export const askVersionFile = (signal?: AbortSignal) =>
  outside.get<AppVersionFile>(APP_VERSION_FILE, { params: { t: clockTime(new Date()) }, signal });

/** The hosted version file as it is now; nothing when it is missing, broken or does not come in time. */
export async function readVersionFile(): Promise<AppVersionFile | undefined> {
  const late = new AbortController();
  const timer = setTimeout(() => late.abort(), PATIENCE);
  try {
    const { status, data } = await askVersionFile(late.signal);
    const isRecord = typeof data === 'object' && data !== null && !Array.isArray(data);
    return status === 200 && isRecord ? data : undefined;
  } catch {
    return undefined;
  } finally {
    clearTimeout(timer);
  }
}
