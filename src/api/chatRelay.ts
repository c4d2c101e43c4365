import * as t from '../core/actionTypes';
import { CHAT_NOTIFICATION, MESSAGE_REACTIONS_FILE } from '../core/endpoints';
import type { Id } from '../core/records/id';
import type {
  ChatListEntry,
  ChatNotificationPayload,
  ReactionCatalogueEntry,
} from '../core/records/social';
import { appStorage } from '../core/storage';
import type { Task } from '../core/store';
import { sendReaction } from './chat/mutations';
import { http, outside, TOKEN_HEADER } from './http/client';
import { post, shapes, task } from './http/request';
import { send } from './send';

type BetweenRivals = [
  friendGraphqlId: string | undefined,
  myGraphqlId: string | undefined,
  photo: string | undefined,
  friendPhoto: string | undefined,
  friendId: Id,
  userId: Id,
  xp?: number,
  friendXp?: number,
  friendTeamName?: string,
];

type InClub = [
  photo: string | undefined,
  clubName: string | undefined,
  participants: Id[],
  clubIcon: string | undefined,
];

/** The values that go with a message, by their places. */
type RelayArguments = [
  userIds: Id[],
  message: string,
  teamName: string | undefined,
  roomId: string,
  chatType: string,
  ...(BetweenRivals | InClub),
];

/** Only a message between two users names both of them. */
const isBetweenRivals = (values: BetweenRivals | InClub): values is BetweenRivals =>
  Boolean(values[4] && values[5]);

/** The request that makes the server notify the other ones of a chat message. */
export function relayBody(...values: RelayArguments): ChatNotificationPayload {
  const [user_ids, message, team_name, chatroom_id, chattype, ...rest] = values;
  const common = { user_ids, message, team_name, chatroom_id, chattype };
  if (!isBetweenRivals(rest)) {
    const [largeIcon, clubName, participants, clubIcon] = rest;
    return { ...common, largeIcon, clubName, club: true, participants, clubIcon };
  }
  const [friendGraphqlId, myGraphqlId, photo, friendPhoto, friendId, userId, xp, friendXp, name] =
    rest;
  return {
    ...common,
    friendGraphqlId,
    myGraphqlId,
    profile_photo_small: photo,
    largeIcon: friendPhoto,
    friendId: JSON.stringify(friendId),
    userId: JSON.stringify(userId),
    myxp: JSON.stringify(xp),
    friendxp: JSON.stringify(friendXp),
    friendTeamName: name,
  };
}

export function chatNotification(...values: RelayArguments): Task<Promise<void>> {
  const body = relayBody(...values);
  return task(async () => {
    await post(CHAT_NOTIFICATION, body);
  });
}

/** For a reply typed into a notification, where there may be no store and no session header. */
export async function chatNotificationReply(...values: RelayArguments): Promise<void> {
  const accessToken = await appStorage.get('accesstoken').catch(() => null);
  if (!accessToken) return;
  const headers = { ...shapes.uncredentialed.headers, [TOKEN_HEADER]: accessToken };
  void http.post(CHAT_NOTIFICATION, relayBody(...values), { headers }).catch(() => {});
}

export const sendMessageReaction =
  (messageId: string, userId: Id, reactionId: number): Task =>
  () =>
    sendReaction(messageId, userId, reactionId);

export const saveChatReactions = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const answer = await outside
      .get<{ reactions?: ReactionCatalogueEntry[] }>(MESSAGE_REACTIONS_FILE)
      .catch(() => undefined);
    if (answer) dispatch({ type: t.CHAT_REACTIONS, chatMessageReactions: answer.data.reactions });
  });

export const setChatList = (list: ChatListEntry[]): Task =>
  send({ type: t.SET_CHAT_LIST, setChatList: list });
export const setClubChatList = (
  message: string,
  type: string,
  createdAt: string,
  unread: number,
): Task =>
  send({ type: t.SET_CLUB_CHAT_LIST, setClubChatList: { message, type, createdAt, unread } });
export const unreadChats = (count: number): Task =>
  send({ type: t.UNREAD_CHATS, unreadChats: count });
export const storeMyGraphqlId = (myGraphqlId: string): Task =>
  send({ type: t.MY_GRAPHQL_ID, myGraphqlId });
export const friendGraphqlId = (id: string): Task =>
  send({ type: t.FRIEND_GRAPHQL_ID, friendGraphqlId: id });
export const chatForeground = (kind: 'chat' | 'club' | 'none'): Task =>
  send({ type: t.CHAT_FOREGROUND, response: kind });
export const chatFriendList = (answer: unknown): Task =>
  send({ type: t.CHAT_FRIENDLIST, chatFriendList: answer });

export const showGiphyModal =
  (
    chatId: string,
    senderId: Id,
    roomType: string,
    participants: Id[],
    onShown?: (shown: true) => void,
  ): Task =>
  (dispatch) => {
    onShown?.(true);
    dispatch({ type: t.TOGGLE_GIPHY_MODAL, chatId, senderId, roomType, participants });
  };

export const trendingGifs = (gifs: unknown[]): Task =>
  send({ type: t.GIPHY_TRENDINGS, trendingGifs: gifs });
export const RandomGifTags = (giphyRandomTags: string[]): Task =>
  send({ type: t.GIPHY_RANDOM_TAGS, giphyRandomTags });
export const storeGifAbuseWords = (words: string[]): Task =>
  send({ type: t.GIPHY_WORD_SEARCH, storeGifAbuseWords: words });
export const readLobbyTooltip = (): Task => send({ type: t.READ_LOBBY_GUIDELINES });
