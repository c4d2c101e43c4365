import { getAsyncStorageItem, storeData } from '../core/storage';
import { storedUser } from './sessionStart';

// One change after the other, so that none of them undoes another.
let lastChange: Promise<void> = Promise.resolve();

/**
 * What money is under way for, kept on the phone until its end is known: the app may be ended in the
 * middle, and who has signed out finds it when he signs in again. Nobody else does.
 */
export function unfinished<Item extends { id: string }>(kind: string) {
  async function read(): Promise<[key: string, items: readonly Item[]]> {
    const { user_id, id } = await storedUser();
    const key = `${kind} of ${user_id ?? id}`;
    const items = await getAsyncStorageItem<Item[]>(key);
    return [key, Array.isArray(items) ? (items as Item[]) : []];
  }

  const replace = (id: string, ...by: readonly Item[]): Promise<void> =>
    (lastChange = lastChange.then(async () => {
      const [key, items] = await read();
      await storeData(key, JSON.stringify([...items.filter((item) => item.id !== id), ...by]));
    }));

  return {
    all: async () => (await read())[1],
    /** In the place of what was kept under the same id. */
    keep: (item: Item) => replace(item.id, item),
    forget: (id: string) => replace(id),
  };
}
