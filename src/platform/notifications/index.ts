import notifyKit, {
  AndroidForegroundServiceType,
  AndroidGroupAlertBehavior,
  AndroidImportance,
  AndroidStyle,
  EventType,
  type Event,
  type Notification,
} from 'react-native-notify-kit';
import { toTexts } from '../push/texts';
import type { LocalNotification, NotificationEvent, Notifications } from './types';

function toNative(notification: LocalNotification): Notification {
  const { id, title, subtitle, body, data, conversation, opensApp, talk } = notification;
  const pressId = typeof opensApp === 'object' ? opensApp.pressId : 'default';
  const native: Notification = {
    id,
    title,
    subtitle,
    body,
    data,
    android: {
      channelId: notification.channel,
      smallIcon: 'notif_icon',
      groupId: notification.group,
      groupSummary: notification.groupSummary,
      groupAlertBehavior: notification.alertByChildren
        ? AndroidGroupAlertBehavior.CHILDREN
        : undefined,
      largeIcon: notification.largeIcon,
      circularLargeIcon: notification.largeIcon !== undefined,
      showTimestamp: notification.showTimestamp,
      pressAction: opensApp ? { id: pressId, launchActivity: 'default' } : null,
      actions: notification.actions?.map((action) => ({
        title: action.title,
        pressAction: { id: action.id, launchActivity: action.launch },
        input: action.input && { allowFreeFormInput: true, ...action.input },
      })),
      style: conversation && {
        type: AndroidStyle.MESSAGING,
        ...conversation,
        messages: [...conversation.messages],
      },
      ...(talk && {
        asForegroundService: true,
        foregroundServiceTypes: [AndroidForegroundServiceType.FOREGROUND_SERVICE_TYPE_MICROPHONE],
        color: talk.color,
        colorized: true,
        ongoing: true,
        onlyAlertOnce: true,
        showChronometer: true,
        showTimestamp: true,
        timestamp: talk.since,
      }),
    },
  };
  // The library refuses a field that is there without a value; this leaves them out.
  return JSON.parse(JSON.stringify(native));
}

const eventTypes: Partial<Record<EventType, NotificationEvent['type']>> = {
  [EventType.DISMISSED]: 'dismissed',
  [EventType.PRESS]: 'press',
  [EventType.ACTION_PRESS]: 'actionPress',
};

function fromNative({ type, detail }: Event): NotificationEvent | null {
  const known = eventTypes[type];
  if (!known) return null;
  return {
    type: known,
    detail: {
      notification: {
        id: detail.notification?.id,
        data: toTexts(detail.notification?.data ?? {}),
      },
      pressId: detail.pressAction?.id,
      input: detail.input,
    },
  };
}

/** The service lasts as long as the task that it is given: until it is stopped. */
const endless = () => new Promise<void>(() => {});
let isServiceKnown = false;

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
      importance: important ? AndroidImportance.HIGH : AndroidImportance.DEFAULT,
    });
  },
  async show(notification) {
    if (notification.talk && !isServiceKnown) {
      notifyKit.registerForegroundService(endless);
      isServiceKnown = true;
    }
    await notifyKit.displayNotification(toNative(notification));
  },
  // The phone itself leaves the one of a running service.
  cancelAll: () => notifyKit.cancelAllNotifications(),
  stopForegroundService: () => notifyKit.stopForegroundService(),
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
