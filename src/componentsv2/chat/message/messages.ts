import { isGifServiceUrl } from '../../../api/chat/gifs';
import { type ChatMessage, MESSAGES_PER_PAGE } from '../../../api/chat/messages';
import { parseServerTime } from '../../../core/format/time';

/**
 * Puts the newest page before the older messages. Loaded messages that are missing from the page
 * were deleted. If the page does not reach the loaded messages, these are dropped, since others may
 * be missing in between.
 */
export function mergeNewestPage(loaded: readonly ChatMessage[], received: readonly ChatMessage[]) {
  const page = reuseUnchanged(loaded, received);
  const last = page.length < MESSAGES_PER_PAGE ? undefined : page.at(-1);
  const lastIndex = loaded.findIndex(({ id }) => id === last?.id);
  if (!last || lastIndex < 0) return page;
  // Messages that arrived late, such as match news, can be listed above newer ones.
  const isOlder = ({ createdAt }: ChatMessage, index: number) =>
    index > lastIndex || parseServerTime(createdAt) < parseServerTime(last.createdAt);
  return mergeMessages(page, loaded.filter(isOlder));
}

/** Reuses unchanged message objects, so that they are not re-rendered. */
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
 * Replaces the loaded messages from the start of an older page. Those that are missing from the
 * page were deleted. Returns undefined if the page does not overlap the loaded messages.
 */
export function mergeOlderPage(loaded: readonly ChatMessage[], page: readonly ChatMessage[]) {
  const ids = new Set(page.map(({ id }) => id));
  const start = loaded.findIndex(({ id }) => ids.has(id));
  return start < 0 ? undefined : [...loaded.slice(0, start), ...reuseUnchanged(loaded, page)];
}

/** Adds the older messages without duplicates. */
export function mergeMessages(loaded: readonly ChatMessage[], older: readonly ChatMessage[]) {
  const ids = new Set(loaded.map(({ id }) => id));
  return [...loaded, ...older.filter(({ id }) => !ids.has(id))];
}

/**
 * The content of a GIF message is `animated||still`. Both URLs are undefined if one of them is not
 * from the GIF service.
 */
export function getGif({ type, content }: Pick<ChatMessage, 'type' | 'content'>) {
  if (type !== 'gif') return undefined;
  const [url = '', still] = content.split('||');
  const urls = { url, still: still && still !== 'undefined' ? still : url };
  return Object.values(urls).every((address) => isGifServiceUrl(address))
    ? urls
    : { url: undefined, still: undefined };
}

/** The chat server sends null for missing values, the rest of the app uses undefined. */
export function getSender({ userDetails }: ChatMessage) {
  const { teamName, profilePicture, xp } = userDetails?.[0] ?? {};
  return {
    teamName: teamName ?? undefined,
    profilePicture: profilePicture ?? undefined,
    xp: xp ?? undefined,
  };
}
