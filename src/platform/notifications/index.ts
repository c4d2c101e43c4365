import notifyKit, {
  AndroidForegroundServiceType,
  AndroidGroupAlertBehavior,
  AndroidImportance,
  AndroidStyle,
  EventType,
  type Event,
  type Notification,
  type NotificationAndroid,
} from 'react-native-notify-kit';
import { stringifyValues } from '../push/stringifyValues';
import type { LocalNotification, NotificationEvent, Notifications } from './types';

/** The library parses texts as HTML, except for names. */
const toHtml = (text: string | undefined) =>
  text?.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/\n/g, '<br>');

function getStyle({ conversation, body }: LocalNotification): NotificationAndroid['style'] {
  if (conversation) {
    return {
      type: AndroidStyle.MESSAGING,
      ...conversation,
      title: toHtml(conversation.title),
      messages: conversation.messages.map((message) => ({
        ...message,
        text: toHtml(message.text) ?? '',
      })),
    };
  }
  // Without a style, Android shows only the first line of the text, and the user cannot expand it.
  return body ? { type: AndroidStyle.BIGTEXT, text: toHtml(body) ?? '' } : undefined;
}

/** The only way to silence a notification: the group's summary would make the sound. */
function getAlertBehavior({ silent, alertByChildren }: LocalNotification) {
  if (silent) return AndroidGroupAlertBehavior.SUMMARY;
  return alertByChildren ? AndroidGroupAlertBehavior.CHILDREN : undefined;
}

function toNative(notification: LocalNotification): Notification {
  const { id, title, subtitle, body, data, opensApp, voiceRoom } = notification;
  const pressId = typeof opensApp === 'object' ? opensApp.pressId : 'default';
  const largeIcon = notification.largeIcon || undefined;
  const native: Notification = {
    id,
    title: toHtml(title),
    subtitle: toHtml(subtitle),
    body: toHtml(body),
    data,
    android: {
      channelId: notification.channel,
      smallIcon: 'notif_icon',
      groupId: notification.group ?? (notification.silent ? 'silent' : undefined),
      groupSummary: notification.groupSummary,
      groupAlertBehavior: getAlertBehavior(notification),
      largeIcon,
      circularLargeIcon: largeIcon !== undefined,
      showTimestamp: notification.showTimestamp,
      pressAction: opensApp ? { id: pressId, launchActivity: 'default' } : null,
      actions: notification.actions?.map((action) => ({
        title: action.title,
        pressAction: { id: action.id },
        input: action.input && { allowFreeFormInput: true, ...action.input },
      })),
      style: getStyle(notification),
      ...(voiceRoom && {
        asForegroundService: true,
        foregroundServiceTypes: [AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_MICROPHONE],
        color: voiceRoom.color,
        colorized: true,
        ongoing: true,
        onlyAlertOnce: true,
        showChronometer: true,
        showTimestamp: true,
        timestamp: voiceRoom.since,
      }),
    },
  };
  // Removes fields without a value, which the library rejects.
  return JSON.parse(JSON.stringify(native));
}

const eventTypes: Partial<Record<EventType, NotificationEvent['type']>> = {
  [EventType.DISMISSED]: 'dismissed',
  [EventType.PRESS]: 'press',
  [EventType.ACTION_PRESS]: 'actionPress',
};

function fromNative({ type, detail }: Event): NotificationEvent | null {
  const eventType = eventTypes[type];
  if (!eventType) return null;
  return {
    type: eventType,
    detail: {
      notification: {
        id: detail.notification?.id,
        data: stringifyValues(detail.notification?.data ?? {}),
      },
      pressId: detail.pressAction?.id,
      input: detail.input,
    },
  };
}

/**
 * The foreground service of a voice room. Until its task resolves, the app's timers also run in the
 * background.
 */
const service = { isRunning: false, task: Promise.resolve(), endTask: () => {} };

async function showVoiceRoom(notification: Notification): Promise<void> {
  if (!service.isRunning) {
    service.endTask();
    service.task = new Promise((resolve) => (service.endTask = resolve));
    notifyKit.registerForegroundService(() => service.task);
  }
  // Android refuses to start the service while another app is visible.
  await notifyKit.displayNotification(notification);
  service.isRunning = true;
}

export const notifications: Notifications = {
  async createChannelGroup(group) {
    await notifyKit.createChannelGroup(group);
  },
  async createChannel({ id, name, group, important, noVibration }) {
    await notifyKit.createChannel({
      id,
      name,
      ...(group && { groupId: group }),
      ...(noVibration && { vibration: false }),
      ...(important
        ? { importance: AndroidImportance.HIGH, sound: 'default' }
        : { importance: AndroidImportance.DEFAULT }),
    });
  },
  async show(notification) {
    const native = toNative(notification);
    if (notification.voiceRoom) await showVoiceRoom(native);
    else await notifyKit.displayNotification(native);
  },
  async closeEmptyGroup(group, closedId) {
    const shown = await notifyKit.getDisplayedNotifications();
    const remaining = shown
      .map(({ notification }) => notification)
      .filter(({ id, android }) => android?.groupId === group && id !== closedId);
    const isSummaryAlone = remaining.every(({ android }) => android?.groupSummary);
    if (isSummaryAlone)
      await notifyKit.cancelAllNotifications(remaining.flatMap(({ id }) => id ?? []));
  },
  // Android keeps the notification of a running service.
  cancelAll: () => notifyKit.cancelAllNotifications(),
  async stopForegroundService() {
    // To stop a service, the library starts it. Android closes apps that are not allowed to do that
    // at the moment.
    if (!service.isRunning) return;
    service.isRunning = false;
    await notifyKit.stopForegroundService();
    service.endTask();
  },
  subscribe: (listener) =>
    notifyKit.onForegroundEvent((native) => {
      const event = fromNative(native);
      if (event) listener(event);
    }),
  setBackgroundHandler: (handler) =>
    notifyKit.onBackgroundEvent(async (native) => {
      const event = fromNative(native);
      if (event) await handler(event);
    }),
};
