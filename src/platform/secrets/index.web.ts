import type { KeyValueStore } from '../storage/types';
import { getMasterKey } from './getMasterKey';

const IV_LENGTH = 12;
const place = (key: string) => `secret.${key}`;

/** Texts that nobody but the app may read: kept encrypted, never in the clear. */
export const secrets: KeyValueStore = {
  get: (key) =>
    inTurn(async () => {
      const sealed = localStorage.getItem(place(key));
      return sealed === null ? null : unseal(key, sealed);
    }),
  set: (key, value) => inTurn(async () => localStorage.setItem(place(key), await seal(key, value))),
  remove: (keys) => inTurn(async () => keys.forEach((key) => localStorage.removeItem(place(key)))),
};

// Encrypting takes a while: without a queue a secret removed just after it was set would come back.
let last: Promise<unknown> = Promise.resolve();

function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
  const result = last.then(step);
  last = result.catch(() => {});
  return result;
}

// The name is sealed in, so that one secret cannot be put in the place of another.
const cipher = (key: string, iv: Uint8Array<ArrayBuffer>): AesGcmParams => ({
  name: 'AES-GCM',
  iv,
  additionalData: new TextEncoder().encode(key),
});

async function seal(key: string, value: string): Promise<string> {
  const iv = crypto.getRandomValues(new Uint8Array(IV_LENGTH));
  const text = new TextEncoder().encode(value);
  const sealed = await crypto.subtle.encrypt(cipher(key, iv), await getMasterKey(), text);
  return btoa(String.fromCharCode(...iv, ...new Uint8Array(sealed)));
}

/** What cannot be opened, as when the browser lost its key, counts as not there. */
async function unseal(key: string, sealed: string): Promise<string | null> {
  try {
    const bytes = Uint8Array.from(atob(sealed), (character) => character.charCodeAt(0));
    const iv = bytes.slice(0, IV_LENGTH);
    const text = await crypto.subtle.decrypt(
      cipher(key, iv),
      await getMasterKey(),
      bytes.slice(IV_LENGTH),
    );
    return new TextDecoder().decode(text);
  } catch {
    return null;
  }
}
