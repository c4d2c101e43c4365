import { secrets } from '../../platform/secrets';
import { storage } from '../../platform/storage';

const SECRET_KEYS: readonly string[] = ['accesstoken', 'refreshtoken'];
const isSecret = (key: string): boolean => SECRET_KEYS.includes(key);
const getStore = (key: string) => (isSecret(key) ? secrets : storage);

/** The strings that `storeData` has stored. */
export const appStorage = {
  get: (key: string): Promise<string | null> => getStore(key).get(key),

  async remove(keys: readonly string[]): Promise<void> {
    await Promise.all([
      storage.remove(keys.filter((key) => !isSecret(key))),
      secrets.remove(keys.filter(isSecret)),
    ]);
  },
};

/** Stores a string on the phone. The session's tokens are kept in the secure storage. */
export const storeData = (key: string, text: string): Promise<void> => getStore(key).set(key, text);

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
