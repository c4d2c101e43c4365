import { appStorage, getAsyncStorageItem, storeData } from '../../core/storage';
import { currentSession } from '../http/client';

const KEY = 'unsentMessages';

/** What the user has written and may have to send again. */
export interface UnsentMessage {
  id: string;
  text: string;
  /** For one that was on its way: the time of the newest message then. Only a later one can be this one. */
  after?: string;
}

let latest = Date.now();

/** No other text on this phone has it, also from before the app ended. */
export const createMessageId = (): string => `sent-${(latest += 1)}`;

/** By their rooms. They outlive the app, and end with the session. */
const read = async (): Promise<Partial<Record<string, readonly UnsentMessage[]>>> =>
  (await getAsyncStorageItem<Record<string, readonly UnsentMessage[]>>(KEY)) ?? {};

/** One change after the other. */
let changed: Promise<void> = Promise.resolve();

function change(
  chatId: string,
  next: (texts: readonly UnsentMessage[]) => readonly UnsentMessage[],
): Promise<void> {
  const session = currentSession();
  changed = changed.then(async () => {
    const { [chatId]: before = [], ...others } = await read();
    // The next user of the phone has nothing to do with it.
    if (session !== currentSession()) return;
    const texts = next(before);
    const all = texts.length > 0 ? { ...others, [chatId]: texts } : others;
    if (Object.keys(all).length > 0) await storeData(KEY, JSON.stringify(all));
    else await appStorage.remove([KEY]).catch(() => {});
  });
  return changed;
}

/** Keeps these in the place of those with the ids. */
export const storeUnsent = (
  chatId: string,
  texts: readonly UnsentMessage[],
  ids: ReadonlySet<string>,
): Promise<void> =>
  change(chatId, (before) => [...before.filter(({ id }) => !ids.has(id)), ...texts]);

/** Those that are being sent from elsewhere than their chat. */
const underWay = new Set<string>();

/** Sends from elsewhere than the chat. What fails, or is cut short by the end of the app, waits there. */
export async function sendOrStore(
  chatId: string,
  text: Omit<UnsentMessage, 'id'>,
  send: () => Promise<void>,
): Promise<void> {
  const id = createMessageId();
  const own = new Set([id]);
  underWay.add(id);
  try {
    await storeUnsent(chatId, [{ id, ...text }], own);
    await send();
    await storeUnsent(chatId, [], own);
  } finally {
    underWay.delete(id);
  }
}

export async function readUnsent(chatId: string): Promise<readonly UnsentMessage[]> {
  await changed;
  return ((await read())[chatId] ?? []).filter(({ id }) => !underWay.has(id));
}
