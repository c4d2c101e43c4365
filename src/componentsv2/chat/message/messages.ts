import { isGifServiceUrl } from '../../../api/chat/gifs';
import { type ChatMessage, MESSAGES_PER_PAGE } from '../../../api/chat/messages';
import { parseServerTime } from '../../../core/time';

/**
 * The newest page in its place. What it should hold but does not has been deleted. After a long absence
 * it may not reach down to the held ones: these go, and come again from below it.
 */
export function mergeNewestPage(loaded: readonly ChatMessage[], received: readonly ChatMessage[]) {
  const page = reuseUnchanged(loaded, received);
  const last = page.length < MESSAGES_PER_PAGE ? undefined : page.at(-1);
  const lastIndex = loaded.findIndex(({ id }) => id === last?.id);
  if (!last || lastIndex < 0) return page;
  // What came late, such as news of a match, may stand above what is newer.
  const isOlder = ({ createdAt }: ChatMessage, at: number) =>
    at > lastIndex || parseServerTime(createdAt) < parseServerTime(last.createdAt);
  return mergeMessages(page, loaded.filter(isOlder));
}

/** A message that says what it said stays the same record, and is not drawn anew. */
function reuseUnchanged(loaded: readonly ChatMessage[], received: readonly ChatMessage[]) {
  const loadedById = new Map(loaded.map((message) => [message.id, message]));
  return received.map((message) => {
    const loadedMessage = loadedById.get(message.id);
    return loadedMessage && JSON.stringify(loadedMessage) === JSON.stringify(message)
      ? loadedMessage
      : message;
  });
}

/**
 * A page of the past in its place, which begins among the held ones: what it should hold but does not has
 * been deleted. Nothing where the two do not meet.
 */
export function mergeOlderPage(loaded: readonly ChatMessage[], page: readonly ChatMessage[]) {
  const ids = new Set(page.map(({ id }) => id));
  const start = loaded.findIndex(({ id }) => ids.has(id));
  return start < 0 ? undefined : [...loaded.slice(0, start), ...reuseUnchanged(loaded, page)];
}

/** Both, each message once. */
export function mergeMessages(loaded: readonly ChatMessage[], older: readonly ChatMessage[]) {
  const ids = new Set(loaded.map(({ id }) => id));
  return [...loaded, ...older.filter(({ id }) => !ids.has(id))];
}

/**
 * A GIF's message holds two addresses: of what moves, and of its first frame. They are missing where they
 * lead elsewhere than to the GIF service.
 */
export function getGif({ type, content }: Pick<ChatMessage, 'type' | 'content'>) {
  if (type !== 'gif') return undefined;
  const [url = '', still] = content.split('||');
  const urls = { url, still: still && still !== 'undefined' ? still : url };
  return Object.values(urls).every((address) => isGifServiceUrl(address))
    ? urls
    : { url: undefined, still: undefined };
}

/** As the rest of the app knows people: what the chat server does not say is missing. */
export function getSender({ userDetails }: ChatMessage) {
  const { teamName, profilePicture, xp } = userDetails?.[0] ?? {};
  return {
    teamName: teamName ?? undefined,
    profilePicture: profilePicture ?? undefined,
    xp: xp ?? undefined,
  };
}
