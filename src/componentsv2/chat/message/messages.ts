import { isGifServiceUrl } from '../../../api/chat/gifs';
import { type ChatMessage, MESSAGES_PER_PAGE } from '../../../api/chat/messages';
import { parseServerTime } from '../../../core/time';

/**
 * The newest page in its place. What it should hold but does not has been deleted. After a long absence
 * it may not reach down to the held ones: these go, and come again from below it.
 */
export function withNewest(held: readonly ChatMessage[], asked: readonly ChatMessage[]) {
  const page = sameRecords(held, asked);
  const last = page.length < MESSAGES_PER_PAGE ? undefined : page.at(-1);
  const lastAt = held.findIndex(({ id }) => id === last?.id);
  if (!last || lastAt < 0) return page;
  // What came late, such as news of a match, may stand above what is newer.
  const isOlder = ({ createdAt }: ChatMessage, at: number) =>
    at > lastAt || parseServerTime(createdAt) < parseServerTime(last.createdAt);
  return withOlder(page, held.filter(isOlder));
}

/** A message that says what it said stays the same record, and is not drawn anew. */
function sameRecords(held: readonly ChatMessage[], asked: readonly ChatMessage[]) {
  const known = new Map(held.map((message) => [message.id, message]));
  return asked.map((message) => {
    const before = known.get(message.id);
    return before && JSON.stringify(before) === JSON.stringify(message) ? before : message;
  });
}

/**
 * A page of the past in its place, which begins among the held ones: what it should hold but does not has
 * been deleted. Nothing where the two do not meet.
 */
export function withOlderPage(held: readonly ChatMessage[], page: readonly ChatMessage[]) {
  const ids = new Set(page.map(({ id }) => id));
  const from = held.findIndex(({ id }) => ids.has(id));
  return from < 0 ? undefined : [...held.slice(0, from), ...sameRecords(held, page)];
}

/** Both, each message once. */
export function withOlder(held: readonly ChatMessage[], older: readonly ChatMessage[]) {
  const ids = new Set(held.map(({ id }) => id));
  return [...held, ...older.filter(({ id }) => !ids.has(id))];
}

/**
 * A GIF's message holds two addresses: of what moves, and of its first frame. They are missing where they
 * lead elsewhere than to the GIF service.
 */
export function gifOf({ type, content }: Pick<ChatMessage, 'type' | 'content'>) {
  if (type !== 'gif') return undefined;
  const [url = '', still] = content.split('||');
  const pictures = { url, still: still && still !== 'undefined' ? still : url };
  return Object.values(pictures).every((address) => isGifServiceUrl(address))
    ? pictures
    : { url: undefined, still: undefined };
}

/** As the rest of the app knows people: what the chat server does not say is missing. */
export function senderOf({ userDetails }: ChatMessage) {
  const { teamName, profilePicture, xp } = userDetails?.[0] ?? {};
  return {
    teamName: teamName ?? undefined,
    profilePicture: profilePicture ?? undefined,
    xp: xp ?? undefined,
  };
}
