import { getAsyncStorageItem, storeData } from '../../core/storage/storage';
import { readStoredUser } from '../session/sessionStart';

// Changes run one after the other, so that none undoes another.
let lastChange: Promise<void> = Promise.resolve();

/**
 * Creates a list that is stored on the phone for each user. It survives a restart and a logout: the
 * user finds it again after the next sign-in.
 */
export function createStoredList<Item extends { id: string; since: number }>(name: string) {
  async function read(): Promise<[key: string, items: readonly Item[]]> {
    const { user_id, id } = await readStoredUser();
    const key = `${name} of ${user_id ?? id}`;
    const items = await getAsyncStorageItem<Item[]>(key);
    return [key, Array.isArray(items) ? (items as Item[]) : []];
  }

  const change = (update: (items: readonly Item[]) => readonly Item[]): Promise<void> =>
    (lastChange = lastChange
      // Another version of the app may have stored an item that `update` cannot handle.
      .catch(() => {})
      .then(async () => {
        const [key, items] = await read();
        await storeData(key, JSON.stringify(update(items)));
      }));

  return {
    async readAll(): Promise<readonly Item[]> {
      const [, items] = await read();
      const now = Date.now();
      if (items.every(({ since }) => since <= now)) return items;
      // If the phone's clock was set back, these items would be in the future and not age.
      const limitToNow = (list: readonly Item[]) =>
        list.map((item) => ({ ...item, since: Math.min(item.since, now) }));
      await change(limitToNow);
      return limitToNow(items);
    },
    change,
    /** Replaces the item with the same id. */
    save: (item: Item) => change((items) => [...items.filter(({ id }) => id !== item.id), item]),
    remove: (id: string) => change((items) => items.filter((item) => item.id !== id)),
  };
}
