import { getAsyncStorageItem, storeData } from '../core/storage';
import { storedUser } from './sessionStart';

// One change after the other, so that none of them undoes another.
let lastChange: Promise<void> = Promise.resolve();

/**
 * What money is under way for, kept on the phone until its end is known: the app may be ended in the
 * middle, and who has signed out finds it when he signs in again. Nobody else does.
 */
export function unfinished<Item extends { id: string; since: number }>(kind: string) {
  async function read(): Promise<[key: string, items: readonly Item[]]> {
    const { user_id, id } = await storedUser();
    const key = `${kind} of ${user_id ?? id}`;
    const items = await getAsyncStorageItem<Item[]>(key);
    return [key, Array.isArray(items) ? (items as Item[]) : []];
  }

  const change = (update: (items: readonly Item[]) => readonly Item[]): Promise<void> =>
    (lastChange = lastChange.then(async () => {
      const [key, items] = await read();
      await storeData(key, JSON.stringify(update(items)));
    }));

  return {
    async all(): Promise<readonly Item[]> {
      const [, items] = await read();
      const now = Date.now();
      if (items.every(({ since }) => since <= now)) return items;
      // The phone's clock was set back: they would not grow old until it is as late again.
      const age = (all: readonly Item[]) =>
        all.map((item) => ({ ...item, since: Math.min(item.since, now) }));
      await change(age);
      return age(items);
    },
    change,
    /** In the place of what was kept under the same id. */
    keep: (item: Item) => change((items) => [...items.filter(({ id }) => id !== item.id), item]),
    forget: (id: string) => change((items) => items.filter((item) => item.id !== id)),
  };
}
