import { CHAT_NOTIFICATION } from '../../core/endpoints';
import type { Id } from '../../core/records/id';
import type { ChatNotificationPayload } from '../../core/records/social';
import { appStorage } from '../../core/storage';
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

/** The values that go with a message, by their places. */
export type RelayArguments = [
  userIds: Id[],
  message: string,
  teamName: string | undefined,
  roomId: string,
  chatType: string,
  ...(RivalArguments | ClubArguments),
];

/** Only a message between two users names both of them. */
const isBetweenRivals = (values: RivalArguments | ClubArguments): values is RivalArguments =>
  Boolean(values[4] && values[5]);

/** The request that makes the server notify the other ones of a chat message. */
export function createChatNotificationBody(...values: RelayArguments): ChatNotificationPayload {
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

/** Android grants such an app little time. */
const TIMEOUT = 20_000;

/** For a reply typed into a notification, where there may be no store and no session header. */
export async function chatNotificationReply(...values: RelayArguments): Promise<void> {
  const accessToken = await appStorage.get('accesstoken').catch(() => null);
  if (!accessToken) return;
  const headers = { ...requestConfigs.uncredentialed.headers, [TOKEN_HEADER]: accessToken };
  await http
    .post(CHAT_NOTIFICATION, createChatNotificationBody(...values), { headers, timeout: TIMEOUT })
    .catch(() => {});
}
