import { appStorage, getAsyncStorageItem, storeData } from '../../core/storage/storage';
import { currentSession } from '../http/client';

const KEY = 'unsentMessages';

/** A message that the user may have to send again. */
export interface UnsentMessage {
  id: string;
  text: string;
  /**
   * If it was being sent: the time of the newest message before it. Only a later message in the
   * room can be this one.
   */
  after?: string;
}

let lastId = Date.now();

/** Unique on this phone, also after a restart. */
export const createMessageId = (): string => `sent-${(lastId += 1)}`;

/** Unsent messages by room. They survive a restart, but not a logout. */
const readRooms = async (): Promise<Partial<Record<string, readonly UnsentMessage[]>>> =>
  (await getAsyncStorageItem<Record<string, readonly UnsentMessage[]>>(KEY)) ?? {};

/** Changes run one after the other. */
let lastChange: Promise<void> = Promise.resolve();

function change(
  chatId: string,
  update: (texts: readonly UnsentMessage[]) => readonly UnsentMessage[],
): Promise<void> {
  const session = currentSession();
  lastChange = lastChange.then(async () => {
    const { [chatId]: stored = [], ...others } = await readRooms();
    // The user has logged out: the message must not be kept for the next one.
    if (session !== currentSession()) return;
    const texts = update(stored);
    const rooms = texts.length > 0 ? { ...others, [chatId]: texts } : others;
    if (Object.keys(rooms).length > 0) await storeData(KEY, JSON.stringify(rooms));
    else await appStorage.remove([KEY]);
  });
  return lastChange;
}

/** Stores the messages, and removes those with the ids. */
export const storeUnsent = (
  chatId: string,
  texts: readonly UnsentMessage[],
  ids: ReadonlySet<string>,
): Promise<void> =>
  change(chatId, (stored) => [...stored.filter(({ id }) => !ids.has(id)), ...texts]);

/** Messages that are being sent from outside their chat. */
const beingSent = new Set<string>();

/**
 * Sends a message from outside its chat. If that fails, or the app ends before, the message appears
 * in the chat as unsent.
 */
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
