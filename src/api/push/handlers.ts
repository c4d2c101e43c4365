import { subscribeNative } from '../../platform/nativeModules';
import { notifications } from '../../platform/notifications';
import type { NotificationDetail, NotificationEvent } from '../../platform/notifications/types';
import { push } from '../../platform/push';
import { loadRunningTalk } from '../clubTalk/loadRunningTalk';
import { parseMessage, parseRoom } from './message';
import { channelGroup, channels, CHAT_GROUP } from './notificationContents';
import { onMessageReceived } from './received';
import { handleReply } from './replies';
import { ALL_CLUBS, removeShownChat } from './shownChats';
import { handleLineupTap, handleNotificationTap, handlePushTap } from './taps';

/**
 * What a tap on a notification or one of its buttons does, by press id. The phone calls a single
 * handler while the app is in the background, so all press ids must be listed here.
 */
const pressHandlers: Partial<Record<string, (detail: NotificationDetail) => Promise<void>>> = {
  default: handleNotificationTap,
  reply: handleReply,
  replyClub: handleReply,
  defaultClubtalk: handleNotificationTap,
  Leave: async () => (await loadRunningTalk())?.endTalkFromNotification(),
  IsMute: async () => (await loadRunningTalk())?.toggleClubTalkMute(),
};

/**
 * Called when a notification has disappeared. The group summary would stay without its chats, and a
 * tap on it does nothing.
 */
async function forgetNotification({ notification }: NotificationDetail): Promise<void> {
  const message = parseMessage(notification.data.notificationData);
  const { isClub, isTalk } = parseRoom(message);
  if (isTalk) return;
  removeShownChat(isClub ? ALL_CLUBS : (message.tag ?? ''));
  if (!isClub) await notifications.closeEmptyGroup(CHAT_GROUP, notification.id);
}

async function handleEvent({ type, detail }: NotificationEvent): Promise<void> {
  const removal = type === 'actionPress' ? undefined : forgetNotification(detail).catch(() => {});
  await pressHandlers[detail.pressId ?? '']?.(detail);
  await removal;
}

/** Ignores failures, since no screen may be there to show them. */
const notificationEvents = (event: NotificationEvent): Promise<void> =>
  handleEvent(event).catch(() => {});

async function createChannels(): Promise<void> {
  await notifications.createChannelGroup(channelGroup);
  await Promise.all(channels.map(notifications.createChannel));
}

/**
 * Must be called once, before anything is rendered: the phone may start the app only to handle a
 * message.
 */
export function registerPushHandlers(): void {
  createChannels().catch(() => {});
  push.setBackgroundHandler(async ({ notification, data }) => {
    // The phone itself shows messages that contain a notification.
    if (!notification || data.type === 'AppUpdate') await onMessageReceived(data, 'none');
  });
  notifications.setBackgroundHandler(notificationEvents);
  notifications.subscribe((event) => void notificationEvents(event));
  push.onOpened(({ data }) => void handlePushTap(data).catch(() => {}));
  subscribeNative('zvNotifEvent', (message) => {
    if (message) handleLineupTap(message).catch(() => {});
  });
}
