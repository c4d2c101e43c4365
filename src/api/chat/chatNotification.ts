import { CHAT_NOTIFICATION } from '../../core/endpoints';
import type { Id } from '../../core/records/id';
import type { ChatNotificationPayload } from '../../core/records/social';
import { appStorage } from '../../core/storage/storage';
import { http, TOKEN_HEADER } from '../http/client';
import { requestConfigs } from '../http/request';

type RivalArguments = [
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

type ClubArguments = [
  photo: string | undefined,
  clubName: string | undefined,
  participants: Id[],
  clubIcon: string | undefined,
];

/** The data of a notification about a chat message, in the order of `chatNotification`. */
export type ChatNotificationArguments = [
  userIds: Id[],
  message: string,
  teamName: string | undefined,
  roomId: string,
  chatType: string,
  ...(RivalArguments | ClubArguments),
];

/** Only private messages contain the ids of both users. */
const isBetweenRivals = (values: RivalArguments | ClubArguments): values is RivalArguments =>
  Boolean(values[4] && values[5]);

/** Creates the body of the request that notifies the other users in a chat. */
export function createChatNotificationBody(
  ...values: ChatNotificationArguments
): ChatNotificationPayload {
  const [user_ids, message, team_name, chatroom_id, chattype, ...rest] = values;
  const common = { user_ids, message, team_name, chatroom_id, chattype };
  if (!isBetweenRivals(rest)) {
    const [largeIcon = '', clubName = '', participants, clubIcon = ''] = rest;
    return { ...common, largeIcon, clubName, club: true, participants, clubIcon };
  }
  const [friendGraphqlId = '', myGraphqlId = '', photo = '', friendPhoto = '', ...others] = rest;
  const [friendId, userId, xp, friendXp, name = ''] = others;
  return {
    ...common,
    friendGraphqlId,
    myGraphqlId,
    profile_photo_small: photo,
    largeIcon: friendPhoto,
    friendId: JSON.stringify(Number(friendId)),
    userId: JSON.stringify(Number(userId)),
    myxp: JSON.stringify(xp),
    friendxp: JSON.stringify(friendXp),
    friendTeamName: name,
  };
}

/** In ms. Android stops the app soon after a reply in a notification. */
const TIMEOUT = 20_000;

/**
 * For replies in a notification. The app may not be running then, so that there is no store and no
 * session header.
 */
export async function chatNotificationReply(...values: ChatNotificationArguments): Promise<void> {
  const accessToken = await appStorage.get('accesstoken');
  if (!accessToken) return;
  const headers = { ...requestConfigs.uncredentialed.headers, [TOKEN_HEADER]: accessToken };
  await http
    .post(CHAT_NOTIFICATION, createChatNotificationBody(...values), { headers, timeout: TIMEOUT })
    .catch(() => {});
}
