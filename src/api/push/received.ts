import { deploymentKey } from '../../core/deploymentKey';
import { retrieveItem } from '../../core/storage/retrieveItem';
import { crashLog } from '../../platform/crashLog';
import { device } from '../../platform/device';
import { zvNotifCustom } from '../../platform/nativeModules';
import { notifications } from '../../platform/notifications';
import { updates } from '../../platform/updates';
import { NavigationService } from '../../shell/NavigationService';
import { loadRunningTalk } from '../clubTalk/loadRunningTalk';
import { isRecipient, parseRoom, type PushData, readCurrentUser } from './message';
import { announcement, clubChat, rivalChat, rivalChatSummary } from './notificationContents';
import { ALL_CLUBS, countUnreadChats, getShownChat, storeShownChat } from './shownChats';

/** The kind of chat that is open. */
export type OpenChat = 'chat' | 'club' | 'none';

type NotificationKind = 'rivalChat' | 'clubChat' | 'lineup' | 'update' | 'announcement' | 'nothing';

export function getNotificationKind(
  message: PushData,
  chatsOn: boolean,
  openChat: OpenChat,
): NotificationKind {
  const { type, club_invite, largeIcon, clubIcon } = message;
  const fallback = largeIcon ? 'announcement' : 'nothing';
  if (type === 'lineup_out') return 'lineup';
  if (type === 'AppUpdate') return 'update';
  if (type !== 'chat' || club_invite) return fallback;

  const { isClub } = parseRoom(message);
  if (chatsOn && isClub && openChat !== 'club' && clubIcon) return 'clubChat';
  if (chatsOn && !isClub && openChat !== 'chat') return 'rivalChat';
  return openChat === 'none' ? fallback : 'nothing';
}

/** The stored value is true if notifications are off. */
const isChatNotificationEnabled = async (): Promise<boolean> =>
  (await retrieveItem('@chat_notification')) !== true;

const getSender = ({ title = '', largeIcon }: PushData) => ({ name: title, icon: largeIcon });

async function showRivalChat(message: PushData): Promise<void> {
  const { tag = '', body: text = '', profile_photo_small: icon } = message;
  const chat = storeShownChat(tag, {
    person: { name: 'You', icon },
    messages: [
      ...(getShownChat(tag)?.messages ?? []),
      { text, timestamp: Date.now(), person: getSender(message) },
    ],
  });
  await Promise.all([
    notifications.show(rivalChatSummary(countUnreadChats())),
    notifications.show(rivalChat(message, chat)),
  ]);
}

async function showClubChat(message: PushData): Promise<void> {
  const newMessage = { text: message.body ?? '', timestamp: Date.now() };
  const sender = getSender(message);
  const previous = getShownChat(ALL_CLUBS);
  const chat = previous
    ? { ...previous, messages: [...previous.messages, { ...newMessage, person: sender }] }
    : { person: sender, messages: [newMessage] };
  await notifications.show(clubChat(message, storeShownChat(ALL_CLUBS, chat)));
}

async function showLineup(message: PushData): Promise<void> {
  const showPlain = () => notifications.show(announcement(message));
  if (device.os !== 'android' || device.apiLevel <= 22) return showPlain();

  const { title = '', body = '', team1 = '', team2 = '', teamImg1 = '', teamImg2 = '' } = message;
  const request = {
    teamName1: team1,
    teamName2: team2,
    teamImg1,
    teamImg2,
    typeCartoon: message.cricket === 'true',
    sportId: Number(message.sport_id),
    eventData: JSON.stringify(message),
    title,
    body,
    match_id: Number(message.match_id),
  };
  await zvNotifCustom.trigger(request, (error) => {
    crashLog.recordError(error);
    return showPlain();
  });
}

/**
 * Restarts the app only on home, and not during a voice room. Otherwise, the update waits for the
 * next start so that no work is lost.
 */
async function restartIfIdle(): Promise<void> {
  if (NavigationService.isAtHome() && !(await loadRunningTalk())) updates.restart();
}

const installUpdate = (): Promise<void> =>
  updates.sync({
    key: deploymentKey,
    onStatus: (status) => {
      if (status !== 'installed') return;
      zvNotifCustom.onBackPressed();
      void restartIfIdle();
    },
    onVersionMismatch: () => crashLog.log('The newest script package is for another native build'),
  });

const showByKind: Record<NotificationKind, (message: PushData) => Promise<void>> = {
  rivalChat: showRivalChat,
  clubChat: showClubChat,
  lineup: showLineup,
  update: () => installUpdate().catch(crashLog.recordError),
  announcement: (message) => notifications.show(announcement(message)),
  nothing: async () => {},
};

/** Shows a notification for the message. Ignores failures. */
export async function onMessageReceived(message: PushData, openChat: OpenChat): Promise<void> {
  try {
    if (!isRecipient(message, await readCurrentUser())) return;
    await showByKind[getNotificationKind(message, await isChatNotificationEnabled(), openChat)](
      message,
    );
  } catch {
    // The user finds the content in the app.
  }
}
