import { createEmitter } from '../emitter';
import { canNotify, closeAllNotifications, closeNotification, showInBrowser } from './browser';
import type { LocalNotification, NotificationEvent, Notifications } from './types';

const events = createEmitter<NotificationEvent>();
let voiceRoomId: string | undefined;
let backgroundHandler: ((event: NotificationEvent) => Promise<void>) | undefined;

function emitEvent(event: NotificationEvent): void {
  if (document.visibilityState === 'visible') events.emit(event);
  else backgroundHandler?.(event).catch(() => {});
}

/** Browsers don't support conversations, so each message becomes a line of text. */
const getText = ({ body, conversation }: LocalNotification) =>
  conversation?.messages
    .map(({ text, person = conversation.person }) => `${person.name}: ${text}`)
    .join('\n') ?? body;

/** Browsers don't support channels, groups, buttons or replies. */
export const notifications: Notifications = {
  async createChannelGroup() {},
  async createChannel() {},
  async show(notification) {
    if (!canNotify() || notification.groupSummary) return;
    const { id, title = '', data = {}, largeIcon, conversation, opensApp } = notification;
    const pressId = typeof opensApp === 'object' ? opensApp.pressId : 'default';
    if (notification.voiceRoom) voiceRoomId = id;
    const detail = { notification: { id, data } };
    showInBrowser({
      id,
      title: conversation?.title ?? title,
      body: getText(notification),
      icon: largeIcon,
      onPress: () => opensApp && emitEvent({ type: 'press', detail: { ...detail, pressId } }),
      onDismiss: () => emitEvent({ type: 'dismissed', detail }),
    });
  },
  async closeEmptyGroup() {},
  async cancelAll() {
    closeAllNotifications(voiceRoomId);
  },
  async stopForegroundService() {
    if (voiceRoomId) closeNotification(voiceRoomId);
    voiceRoomId = undefined;
  },
  subscribe: events.subscribe,
  setBackgroundHandler(handler) {
    backgroundHandler = handler;
  },
};
