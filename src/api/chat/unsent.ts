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

let lastId = Date.now();

/** No other text on this phone has it, also from before the app ended. */
export const createMessageId = (): string => `sent-${(lastId += 1)}`;

/** By their rooms. They outlive the app, and end with the session. */
const readRooms = async (): Promise<Partial<Record<string, readonly UnsentMessage[]>>> =>
  (await getAsyncStorageItem<Record<string, readonly UnsentMessage[]>>(KEY)) ?? {};

/** One change after the other. */
let lastChange: Promise<void> = Promise.resolve();

function change(
  chatId: string,
  update: (texts: readonly UnsentMessage[]) => readonly UnsentMessage[],
): Promise<void> {
  const session = currentSession();
  lastChange = lastChange.then(async () => {
    const { [chatId]: stored = [], ...others } = await readRooms();
    // The next user of the phone has nothing to do with it.
    if (session !== currentSession()) return;
    const texts = update(stored);
    const rooms = texts.length > 0 ? { ...others, [chatId]: texts } : others;
    if (Object.keys(rooms).length > 0) await storeData(KEY, JSON.stringify(rooms));
    else await appStorage.remove([KEY]).catch(() => {});
  });
  return lastChange;
}

/** Keeps these in the place of those with the ids. */
export const storeUnsent = (
  chatId: string,
  texts: readonly UnsentMessage[],
  ids: ReadonlySet<string>,
): Promise<void> =>
  change(chatId, (stored) => [...stored.filter(({ id }) => !ids.has(id)), ...texts]);

/** Those that are being sent from elsewhere than their chat. */
const beingSent = new Set<string>();

/** Sends from elsewhere than the chat. What fails, or is cut short by the end of the app, waits there. */
export async function sendOrStore(
  chatId: string,
  text: Omit<UnsentMessage, 'id'>,
  send: () => Promise<void>,
): Promise<void> {
  const id = createMessageId();
  const ownId = new Set([id]);
  beingSent.add(id);
  try {
    await storeUnsent(chatId, [{ id, ...text }], ownId);
    await send();
    await storeUnsent(chatId, [], ownId);
  } finally {
    beingSent.delete(id);
  }
}

export async function readUnsent(chatId: string): Promise<readonly UnsentMessage[]> {
  await lastChange;
  return ((await readRooms())[chatId] ?? []).filter(({ id }) => !beingSent.has(id));
}
