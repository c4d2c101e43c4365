import { crashLog } from '../crashLog';
import type { KeyValueStore } from './types';

/** In ms. A full phone may be very slow, or never answer. */
const READ_TIMEOUT = 5000;
const WRITE_TIMEOUT = 2000;

/** `work` must not reject. */
const waitAtMost = (milliseconds: number, work: Promise<void>): Promise<void> =>
  new Promise((resolve) => {
    const timer = setTimeout(resolve, milliseconds);
    void work.then(resolve).finally(() => clearTimeout(timer));
  });

/**
 * Keeps a copy in memory, so that the app also works on a full phone, until it is closed. Changes
 * are visible immediately, even if they are not written yet.
 */
export function withMemory(store: KeyValueStore): KeyValueStore {
  const values = new Map<string, string | null>();
  // Writes one after the other, so that the store matches `values` in the end.
  let lastWrite: Promise<void> = Promise.resolve();

  function change(keys: readonly string[], value: string | null, write: () => Promise<void>) {
    keys.forEach((key) => values.set(key, value));
    lastWrite = lastWrite.then(write).catch(() => {});
    return waitAtMost(WRITE_TIMEOUT, lastWrite);
  }

  return {
    async get(key) {
      if (!values.has(key)) {
        const reading = store.get(key).then((stored) => {
          if (!values.has(key)) values.set(key, stored);
        }, crashLog.recordError);
        await waitAtMost(READ_TIMEOUT, reading);
      }
      return values.get(key) ?? null;
    },
    set: (key, value) => change([key], value, () => store.set(key, value)),
    remove: (keys) => change(keys, null, () => store.remove(keys)),
  };
}
