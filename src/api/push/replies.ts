import { notifications } from '../../platform/notifications';
import type { NotificationDetail, Person } from '../../platform/notifications/types';
import { chatNotificationReply, type ChatNotificationArguments } from '../chat/chatNotification';
import { createMessage } from '../chat/mutations';
import { sendOrStore } from '../chat/unsent';
import {
  type CurrentUser,
  isRecipient,
  parseList,
  parseMessage,
  parseNumber,
  parseObject,
  parseRoom,
  type PushData,
  readCurrentUser,
} from './message';
import { clubChatAfterReply, rivalChat } from './notificationContents';
import {
  ALL_CLUBS,
  getShownChat,
  type ShownChat,
  type ShownMessage,
  storeShownChat,
} from './shownChats';

const isPerson = (value: object): value is Person =>
  'name' in value && typeof value.name === 'string';

const isMessage = (value: unknown): value is ShownMessage =>
  typeof value === 'object' &&
  value !== null &&
  'text' in value &&
  typeof value.text === 'string' &&
  'timestamp' in value &&
  typeof value.timestamp === 'number';

/**
 * Reads the chat from its notification, if the app was started after the notification was shown.
 */
function readStoredChat(data: Record<string, string>): ShownChat {
  const person = parseObject(data.person ?? data.personClub);
  return {
    person: isPerson(person) ? person : { name: 'You' },
    messages: parseList(data.messageSent ?? data.messageSentClub).filter(isMessage),
  };
}

interface Reply {
  room: string;
  text: string;
  from: CurrentUser & { id: number };
}

/** Undefined if the message was sent to another user of this phone. */
function getRivalArguments(
  message: PushData,
  { room, text, from }: Reply,
): ChatNotificationArguments | undefined {
  const friendId = parseNumber(message.friendId);
  if (friendId === undefined || parseNumber(message.userId) !== from.id) return undefined;
  return [
    [friendId],
    text,
    message.title,
    room,
    '1on1',
    message.friendGraphqlId,
    from.graphqlId,
    message.profile_photo_small,
    message.largeIcon,
    friendId,
    from.id,
    parseNumber(message.myxp),
    parseNumber(message.friendxp),
    message.friendTeamName,
  ];
}

function getClubArguments(
  message: PushData,
  { room, text, from }: Reply,
): ChatNotificationArguments | undefined {
  if (!isRecipient(message, from)) return undefined;
  const participants = parseList(message.participants).flatMap((id) => parseNumber(id) ?? []);
  return [
    participants.filter((id) => id !== from.id),
    text,
    from.teamName,
    room,
    'club',
    from.photo,
    message.clubName,
    participants,
    message.clubIcon,
  ];
}

/** Sends a reply that the user has typed into a notification, and shows it there immediately. */
export async function handleReply({
  notification,
  input: text,
}: NotificationDetail): Promise<void> {
  const message = parseMessage(notification.data.notificationData);
  const { id, ...me } = await readCurrentUser();
  const { tag: room } = message;
  if (id === undefined || !room || !text?.trim()) return;

  const { isClub } = parseRoom(message);
  const reply = { room, text, from: { id, ...me } };
  const notificationArguments = isClub
    ? getClubArguments(message, reply)
    : getRivalArguments(message, reply);
  if (!notificationArguments) return;

  const key = isClub ? ALL_CLUBS : room;
  const chat = getShownChat(key) ?? readStoredChat(notification.data);
  const show = (messages: readonly ShownMessage[]) => {
    const shown = storeShownChat(key, { ...chat, messages });
    const notice = isClub ? clubChatAfterReply(message, shown) : rivalChat(message, shown);
    return notifications.show({ ...notice, silent: true }).catch(() => {});
  };
  const person = isClub ? { name: 'You', icon: me.photo } : undefined;
  const ownMessage = { text, timestamp: Date.now(), person };
  const shown = show([...chat.messages, ownMessage]);
  const after = new Date(chat.messages.at(-1)?.timestamp ?? ownMessage.timestamp).toISOString();
  try {
    await sendOrStore(room, { text, after }, () =>
      createMessage({ chatId: room, senderId: id, type: 'text', content: text, replyTo: null }),
    );
  } catch {
    // The chat now contains the reply as an unsent message.
    await shown;
    const messages = getShownChat(key)?.messages;
    if (messages?.includes(ownMessage)) await show(messages.filter((each) => each !== ownMessage));
    return;
  }
  await Promise.all([shown, chatNotificationReply(...notificationArguments)]);
}
