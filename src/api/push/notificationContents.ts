import type { LocalNotification, NotificationAction } from '../../platform/notifications/types';
import { parseNumber, type PushData } from './message';
import type { ShownChat } from './shownChats';

const CHANNEL_GROUP = '5';
/** The group of all private chats. */
export const CHAT_GROUP = '1';

export const channelGroup = { id: CHANNEL_GROUP, name: 'Messages' };
export const channels = [
  { id: '2', name: 'ZvNotification', important: true },
  { id: '3', name: 'Private Message', group: CHANNEL_GROUP, important: true },
  { id: '4', name: 'Club Message', group: CHANNEL_GROUP, important: true },
];

/** Stores the message in its notification: the app may have restarted before a tap or reply. */
const createData = (message: PushData) => ({ notificationData: JSON.stringify(message) });

export const announcement = (message: PushData): LocalNotification => ({
  title: message.title,
  body: message.body ?? '',
  data: createData(message),
  channel: '2',
  largeIcon: message.largeIcon,
  opensApp: true,
});

const createReplyAction = (id: string, placeholder: string): NotificationAction => ({
  id,
  title: 'Reply',
  input: { placeholder },
});

export const rivalChat = (message: PushData, chat: ShownChat): LocalNotification => ({
  id: parseNumber(message.friendId)?.toString(),
  title: message.title,
  body: message.body,
  data: {
    ...createData(message),
    person: JSON.stringify(chat.person),
    messageSent: JSON.stringify(chat.messages),
  },
  channel: '3',
  group: CHAT_GROUP,
  alertByChildren: true,
  showTimestamp: true,
  opensApp: true,
  actions: [createReplyAction('reply', `Reply to ${message.title}`)],
  conversation: chat,
});

export const rivalChatSummary = (unread: number): LocalNotification => ({
  id: '1',
  title: 'Zorvani',
  subtitle: `${unread} Unread messages`,
  body: 'Checking for new message',
  channel: '3',
  group: CHAT_GROUP,
  groupSummary: true,
  alertByChildren: true,
});

export const clubChat = (message: PushData, chat: ShownChat): LocalNotification => ({
  id: '321',
  body: message.body,
  data: {
    ...createData(message),
    personClub: JSON.stringify(chat.person),
    messageSentClub: JSON.stringify(chat.messages),
  },
  channel: '4',
  largeIcon: message.clubIcon,
  opensApp: true,
  actions: [createReplyAction('replyClub', `Reply to ${message.title}`)],
  conversation: { ...chat, group: true, title: message.clubName },
});

export const clubChatAfterReply = (message: PushData, chat: ShownChat): LocalNotification => ({
  ...clubChat(message, chat),
  channel: '2',
  actions: [createReplyAction('replyClub', 'Reply')],
});
