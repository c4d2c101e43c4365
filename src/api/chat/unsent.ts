import { appStorage, getAsyncStorageItem, storeData } from '../../core/storage';

const KEY = 'unsentMessages';

/** One change after the other. */
let changed: Promise<void> = Promise.resolve();

/** Texts that could not be sent, by their rooms. They outlive the app, and end with the session. */
const read = async (): Promise<Partial<Record<string, string>>> =>
  (await getAsyncStorageItem<Record<string, string>>(KEY)) ?? {};

/** An empty text is none. */
export function keepUnsent(chatId: string, text: string): Promise<void> {
  changed = changed.then(async () => {
    const { [chatId]: _before, ...others } = await read();
    const texts = text ? { ...others, [chatId]: text } : others;
    if (Object.keys(texts).length > 0) await storeData(KEY, JSON.stringify(texts));
    else await appStorage.remove([KEY]).catch(() => {});
  });
  return changed;
}

export async function unsentIn(chatId: string): Promise<string | undefined> {
  await changed;
  return (await read())[chatId];
}
