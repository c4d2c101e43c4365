import { crashLog } from '../crashLog';
import type { KeyValueStore } from './types';

/** In ms. A full phone may be very slow, or never respond. */
const READ_TIMEOUT = 5000;
const WRITE_TIMEOUT = 2000;

/** In ms. Replaces both after a read without a response, so that screens don't wait one by one. */
const SHORT_TIMEOUT = 300;

/** In ms. A write that takes longer counts as failed, so that it does not block all others. */
const WRITE_LIMIT = 10_000;

/** In ms. The user may free some space in the meantime. */
const RETRY_DELAY = 15_000;

/** Returns false if the work fails or takes longer. */
const succeedsWithin = (milliseconds: number, work: Promise<unknown>): Promise<boolean> =>
  new Promise((resolve) => {
    const timer = setTimeout(resolve, milliseconds, false);
    void work
      .then(
        () => resolve(true),
        () => resolve(false),
      )
      .finally(() => clearTimeout(timer));
  });

/**
 * Keeps a copy in memory, so that the app also works on a full phone, until it is closed. Changes
 * are visible immediately, even if they are not written yet.
 */
export function withMemory(store: KeyValueStore): KeyValueStore {
  const values = new Map<string, string | null>();
  const failedKeys = new Set<string>();
  let lastWrite: Promise<void> = Promise.resolve();
  /** True if the last read got no response in time. */
  let isSilent = false;

  /** Writes the latest value. After a failure, tries again later. */
  async function write(key: string): Promise<void> {
    const value = values.get(key) ?? null;
    const writing = value === null ? store.remove([key]) : store.set(key, value);
    if ((await succeedsWithin(WRITE_LIMIT, writing)) || failedKeys.has(key)) return;
    failedKeys.add(key);
    setTimeout(() => {
      failedKeys.delete(key);
      enqueue(key);
    }, RETRY_DELAY);
  }

  // Writes one after the other, so that the store matches `values` in the end.
  function enqueue(key: string): void {
    lastWrite = lastWrite.then(() => write(key));
  }

  async function change(keys: readonly string[], value: string | null): Promise<void> {
    keys.forEach((key) => values.set(key, value));
    keys.forEach(enqueue);
    await succeedsWithin(isSilent ? SHORT_TIMEOUT : WRITE_TIMEOUT, lastWrite);
  }

  async function read(key: string): Promise<void> {
    try {
      const stored = await store.get(key);
      if (!values.has(key)) values.set(key, stored);
    } catch (error) {
      crashLog.recordError(error);
    }
    isSilent = false;
  }

  return {
    async get(key) {
      if (!values.has(key)) {
        const timeout = isSilent ? SHORT_TIMEOUT : READ_TIMEOUT;
        isSilent = !(await succeedsWithin(timeout, read(key)));
      }
      return values.get(key) ?? null;
    },
    set: (key, value) => change([key], value),
    remove: (keys) => change(keys, null),
  };
}
