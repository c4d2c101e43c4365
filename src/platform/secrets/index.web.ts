import type { KeyValueStore } from '../storage/types';
import { withMemory } from '../storage/withMemory';
import { getMasterKey } from './getMasterKey';

const IV_LENGTH = 12;
const getStorageKey = (key: string) => `secret.${key}`;

export const encryptedStorage: KeyValueStore = {
  async get(key) {
    const encrypted = localStorage.getItem(getStorageKey(key));
    return encrypted === null ? null : decrypt(key, encrypted);
  },
  set: async (key, value) => localStorage.setItem(getStorageKey(key), await encrypt(key, value)),
  remove: async (keys) => keys.forEach((key) => localStorage.removeItem(getStorageKey(key))),
};

/** Encrypted storage. */
export const secrets = withMemory(encryptedStorage);

// Authenticates the name, so that one secret cannot be copied over another.
const getCipher = (key: string, iv: Uint8Array<ArrayBuffer>): AesGcmParams => ({
  name: 'AES-GCM',
  iv,
  additionalData: new TextEncoder().encode(key),
});

async function encrypt(key: string, value: string): Promise<string> {
  const iv = crypto.getRandomValues(new Uint8Array(IV_LENGTH));
  const text = new TextEncoder().encode(value);
  const encrypted = await crypto.subtle.encrypt(getCipher(key, iv), await getMasterKey(), text);
  return btoa(String.fromCharCode(...iv, ...new Uint8Array(encrypted)));
}

/**
 * Returns null if the value cannot be decrypted, for example after the browser has lost its key.
 */
async function decrypt(key: string, encrypted: string): Promise<string | null> {
  try {
    const bytes = Uint8Array.from(atob(encrypted), (character) => character.charCodeAt(0));
    const iv = bytes.slice(0, IV_LENGTH);
    const text = await crypto.subtle.decrypt(
      getCipher(key, iv),
      await getMasterKey(),
      bytes.slice(IV_LENGTH),
    );
    return new TextDecoder().decode(text);
  } catch {
    return null;
  }
}
