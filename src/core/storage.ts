import { crashLog } from '../platform/crashLog';
import { secrets } from '../platform/secrets';
import { storage } from '../platform/storage';

const SECRET_KEYS: readonly string[] = ['accesstoken', 'refreshtoken'];
const isSecret = (key: string): boolean => SECRET_KEYS.includes(key);

// What the protected store holds, or is about to: every request asks for the tokens, and one that
// follows a sign-in or a logout at once must go by the new state.
const cachedSecrets = new Map<string, string | null>();

// One write after the other, so that the store ends up as the copy says.
let lastWrite: Promise<void> = Promise.resolve();

function writeSecrets(write: () => Promise<void>): Promise<void> {
  const result = lastWrite.then(write);
  lastWrite = result.catch(() => {});
  return result;
}

/** A store that cannot be read counts as empty, and is asked again the next time. */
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

/** Texts kept on the phone. The session's tokens lie apart in the protected store. */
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

/** Stores a text where losing it is no harm: a failure is not told. */
export async function storeData(key: string, text: string): Promise<void> {
  try {
    await appStorage.set(key, text);
  } catch {
    // The app goes on without it.
  }
}

/** The dots of the tab bar are kept as {"value": true} or {"value": false}. */
export const storeFlag = (key: string, value: boolean): void =>
  void storeData(key, JSON.stringify({ value }));

/** The record stored as JSON under the key; an empty one where there is none that can be read. */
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
