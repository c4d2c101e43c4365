import type { ChatMessage } from '../../../../api/chat/messages';
import type { Id } from '../../../../core/records/id';
import type { MatchData, MatchStatus } from '../../../../core/records/match';
import type { LeagueInviteRecord } from '../../../../core/records/social';
import { getSender } from '../../../chat/message/messages';
import { parseChallenge, type ChatEntry } from '../../../chat/room/entries';

/** Commentary has the over and the event in `chatId`: "4.2&wicket". */
export function parseBall({ chatId }: ChatMessage) {
  const [over = '', kind] = chatId.split('&');
  return { over, isWicket: kind === 'wicket' };
}

/** Posts with an image have its URL in `chatId`. For other posts, that is the id of the room. */
export const getPostImage = ({ chatId }: ChatMessage): string | undefined =>
  chatId && !chatId.split('_').some((part) => part === 'match' || part === 'league')
    ? chatId
    : undefined;

/** Posts of these types have a link target in `replyTo`, not a video. */
const typesWithLink = ['url', 'navigation'];

export const getPostVideo = ({ replyTo, feed_type }: ChatMessage): string | undefined =>
  replyTo && !typesWithLink.includes(feed_type ?? '') && /^https?:/i.test(replyTo)
    ? replyTo
    : undefined;

interface Inviter {
  user_id?: Id;
  team_name?: string;
  profile_pic?: string;
  level?: number;
}

/**
 * Adds the match to the challenges among the messages, since all of them are for leagues of this
 * match.
 */
export const addMatchToChallenges = (
  messages: readonly ChatMessage[],
  match: MatchData,
  matchStatus: MatchStatus | undefined,
): readonly ChatEntry[] =>
  messages.map((message) => {
    const league = parseChallenge(message);
    if (!league) return message;
    const inviters = [(league as { invited_by?: Inviter | Inviter[] }).invited_by ?? []].flat();
    const [first = {}] = inviters;
    const { user_id: invited_by, team_name: teamName, profile_pic, level } = first;
    const challenge: LeagueInviteRecord = {
      ...league,
      match_status: matchStatus,
      data: { invited_by, match_id: match.id, league_id: league.id },
      sport_id: match.sport_id,
      t1_short_name: match.t1_short_name,
      t2_short_name: match.t2_short_name,
      t1_image: match.t1_image,
      t2_image: match.t2_image,
      date: match.date,
      match_type: match.match_type,
      match_name: match.name,
      invites: inviters.length,
    };
    return {
      ...message,
      challenge,
      userDetails: [{ teamName, profilePicture: profile_pic, xp: level }],
    };
  });

/** By user id. Users can't write in lobbies until `expiry`. */
export type BannedUsers = Readonly<Record<string, { expiry?: string } | undefined>>;

export const isBanned = (users: BannedUsers | undefined, userId: Id, now: number): boolean =>
  Date.parse(users?.[userId]?.expiry ?? '') > now;

/**
 * Summarizes the newest message in two short lines. `sender` is set only for messages written by
 * users.
 */
export function getMessagePreview(message: ChatMessage | undefined, userId: number) {
  if (!message) return { title: 'Mentoro', line: 'Get Ready Folks!' };
  const { type, feed_type, content, senderId } = message;
  if (type === 'feed') {
    const title = feed_type === 'commentry' ? `${parseBall(message).over} Overs` : 'Mentoro';
    return { title, line: content };
  }
  const sender = getSender(message);
  if (type === 'invite') return { title: sender.teamName, line: '✉️ Sent an Invitation!' };
  const title = senderId === userId ? 'You' : sender.teamName;
  return { title, line: type === 'gif' ? '🖼️ Sent a GIF' : content, sender };
}
