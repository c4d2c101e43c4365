import { appStorage, getAsyncStorageItem, storeData } from '../../core/storage';

const KEY = 'unsentMessages';

/** Texts that could not be sent, by their rooms. They outlive the app, and end with the session. */
const read = async (): Promise<Partial<Record<string, string>>> =>
  (await getAsyncStorageItem<Record<string, string>>(KEY)) ?? {};

/** One change after the other. */
let changed: Promise<void> = Promise.resolve();

function change(chatId: string, next: (text: string) => string): Promise<void> {
  changed = changed.then(async () => {
    const { [chatId]: before = '', ...others } = await read();
    const text = next(before);
    const texts = text ? { ...others, [chatId]: text } : others;
    if (Object.keys(texts).length > 0) await storeData(KEY, JSON.stringify(texts));
    else await appStorage.remove([KEY]).catch(() => {});
  });
  return changed;
}

/** An empty text is none. */
export const keepUnsent = (chatId: string, text: string): Promise<void> =>
  change(chatId, () => text);

/** For one that is sent from elsewhere than the chat. */
export const addUnsent = (chatId: string, text: string): Promise<void> =>
  change(chatId, (before) => [before, text].filter(Boolean).join(' '));

export async function unsentIn(chatId: string): Promise<string> {
  await changed;
  return (await read())[chatId] ?? '';
}
