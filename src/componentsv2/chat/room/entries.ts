import type { ChatMessage } from '../../../api/chat/messages';
import { normalizeResponse } from '../../../api/http/normalizeResponse';
import { parseServerTime } from '../../../core/format/time';
import type { ClubInviteRecord, LeagueInviteRecord } from '../../../core/records/social';

/** A message, or an invitation that is shown as one. */
export interface ChatEntry extends ChatMessage {
  challenge?: LeagueInviteRecord;
  clubInvite?: ClubInviteRecord;
}

/** Returns undefined for other messages, and if the challenge cannot be parsed. */
export function parseChallenge({ type, content }: ChatMessage): LeagueInviteRecord | undefined {
  if (type !== 'invite') return undefined;
  try {
    const league = normalizeResponse(JSON.parse(content));
    return typeof league === 'object' && league !== null ? league : undefined;
  } catch {
    return undefined;
  }
}

export const parseChallenges = (messages: readonly ChatMessage[] = []): readonly ChatEntry[] =>
  messages.map((message) =>
    message.type === 'invite' ? { ...message, challenge: parseChallenge(message) } : message,
  );

export type CardKind = 'challenge' | 'result' | 'clubInvite' | 'expired';

/** Returns undefined for messages that users have written. */
export function getCardKind(entry: ChatEntry, isLobby: boolean): CardKind | undefined {
  const { type, content, challenge, clubInvite } = entry;
  if (clubInvite) return 'clubInvite';
  if (type !== 'invite') return content ? undefined : 'expired';
  if (!challenge) return 'expired';
  const { match_status: status } = challenge;
  if (status !== 'completed' && (!isLobby || status === 'upcoming')) return 'challenge';
  return challenge.winners ? 'result' : 'expired';
}

/**
 * Also removes duplicates. Messages in progress are the newest, in their order: the server sets
 * their time when they arrive.
 */
export function sortNewestFirst<Entry extends ChatMessage>(entries: readonly Entry[]): Entry[] {
  const ids = new Set<string>();
  const getTime = (entry: Entry) =>
    'isSending' in entry ? Number.MAX_VALUE : parseServerTime(entry.createdAt);
  return entries
    .filter(({ id }) => !ids.has(id) && ids.add(id))
    .sort((one, other) => getTime(other) - getTime(one));
}
