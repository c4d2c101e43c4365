import dayjs from 'dayjs';

import { type ChatMessage, MESSAGE_PAGE } from '../../api/chat/messages';
import { ordinalDate } from '../../core/ordinalDate';

/**
 * The newest page in its place. What it should hold but does not has been deleted. After a long absence
 * it may not reach down to the held ones: these go, and come again from below it.
 */
export function withNewest(held: readonly ChatMessage[], page: readonly ChatMessage[]) {
  const last = page.length < MESSAGE_PAGE ? undefined : page.at(-1);
  if (!last || !held.some(({ id }) => id === last.id)) return [...page];
  return withOlder(
    page,
    held.filter(({ createdAt }) => createdAt <= last.createdAt),
  );
}

/** Both, each message once. */
export function withOlder(held: readonly ChatMessage[], older: readonly ChatMessage[]) {
  const ids = new Set(held.map(({ id }) => id));
  return [...held, ...older.filter(({ id }) => !ids.has(id))];
}

/** A GIF's message holds two addresses: of what moves, and of its first frame. */
export function gifOf({ type, content }: Pick<ChatMessage, 'type' | 'content'>) {
  if (type !== 'gif') return undefined;
  const [url = '', still] = content.split('||');
  return { url, still: still && still !== 'undefined' ? still : url };
}

export const timeOf = ({ createdAt }: ChatMessage): string =>
  ordinalDate(createdAt, dayjs(createdAt).isSame(dayjs(), 'day') ? 'h:mma' : 'MMM Do, h:mma');

export const senderOf = ({ userDetails }: ChatMessage) => userDetails?.[0] ?? {};
