import { crashLog } from '../../platform/crashLog';
import { secrets } from '../../platform/secrets';
import { storage } from '../../platform/storage';

const SECRET_KEYS: readonly string[] = ['accesstoken', 'refreshtoken'];
const isSecret = (key: string): boolean => SECRET_KEYS.includes(key);

// A copy of the tokens in the secure storage. Every request needs them, and a request right after a
// sign-in or a logout must use the new ones, even if they are not written yet.
const cachedSecrets = new Map<string, string | null>();

// Writes one after the other, so that the storage matches `cachedSecrets` in the end.
let lastWrite: Promise<void> = Promise.resolve();

function writeSecrets(write: () => Promise<void>): Promise<void> {
  const result = lastWrite.then(write);
  lastWrite = result.catch(() => {});
  return result;
}

/** If the secure storage cannot be read, returns null and tries again next time. */
async function readSecret(key: string): Promise<string | null> {
  if (!cachedSecrets.has(key)) {
    try {
      const stored = await secrets.get(key);
      if (!cachedSecrets.has(key)) cachedSecrets.set(key, stored);
    } catch (fault) {
      crashLog.recordError(fault);
    }
  }
  return cachedSecrets.get(key) ?? null;
}

/** Stores strings on the phone. The session's tokens are kept in the secure storage. */
export const appStorage = {
  get: (key: string): Promise<string | null> =>
    isSecret(key) ? readSecret(key) : storage.get(key),

  set(key: string, text: string): Promise<void> {
    if (!isSecret(key)) return storage.set(key, text);
    cachedSecrets.set(key, text);
    return writeSecrets(() => secrets.set(key, text));
  },

  async remove(keys: readonly string[]): Promise<void> {
    const secretKeys = keys.filter(isSecret);
    secretKeys.forEach((key) => cachedSecrets.set(key, null));
    await Promise.all([
      storage.remove(keys.filter((key) => !isSecret(key))),
      writeSecrets(() => secrets.remove(secretKeys)),
    ]);
  },
};

/** Stores a string that the app can do without: ignores failures. */
export async function storeData(key: string, text: string): Promise<void> {
  try {
    await appStorage.set(key, text);
  } catch {
    // The app works without it.
  }
}

/**
 * Stored as {"value": true} or {"value": false}. Used for the dots of the tab bar, among others.
 */
export const storeFlag = (key: string, value: boolean): void =>
  void storeData(key, JSON.stringify({ value }));

/** Returns an empty object if there is none, or if it cannot be read. */
export async function getAsyncStorageItem<Stored extends object>(
  key: string,
): Promise<Partial<Stored> | null> {
  try {
    const text = await appStorage.get(key);
    return text === null ? {} : (JSON.parse(text) as Partial<Stored> | null);
  } catch {
    return {};
  }
}
