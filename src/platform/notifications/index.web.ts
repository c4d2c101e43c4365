import { createEmitter } from '../emitter';
import { canNotify, closeAll, closeOne, showInBrowser } from './browser';
import type { LocalNotification, NotificationEvent, Notifications } from './types';

const events = createEmitter<NotificationEvent>();
/** The id of the notification that stands for a talk. */
let talk: string | undefined;
let background: ((event: NotificationEvent) => Promise<void>) | undefined;

function tell(event: NotificationEvent): void {
  if (document.visibilityState === 'visible') events.emit(event);
  else background?.(event).catch(() => {});
}

/** A browser knows no conversations: their entries become lines of text. */
const textOf = ({ body, conversation }: LocalNotification) =>
  conversation?.messages
    .map(({ text, person = conversation.person }) => `${person.name}: ${text}`)
    .join('\n') ?? body;

/** Channels, groups and buttons are the phone's; so is the text field for an answer. */
export const notifications: Notifications = {
  async createChannelGroup() {},
  async createChannel() {},
  async show(notification) {
    if (!canNotify() || notification.groupSummary) return;
    const { id, title = '', data = {}, largeIcon, conversation, opensApp } = notification;
    const pressId = typeof opensApp === 'object' ? opensApp.pressId : 'default';
    if (notification.talk) talk = id;
    const about = { notification: { id, data } };
    showInBrowser({
      id,
      title: conversation?.title ?? title,
      body: textOf(notification),
      icon: largeIcon,
      onPress: () => opensApp && tell({ type: 'press', detail: { ...about, pressId } }),
      onDismiss: () => tell({ type: 'dismissed', detail: about }),
    });
  },
  async closeGroup() {},
  async cancelAll() {
    closeAll(talk);
  },
  async stopForegroundService() {
    if (talk) closeOne(talk);
    talk = undefined;
  },
  subscribe: events.subscribe,
  setBackgroundHandler(handler) {
    background = handler;
  },
};
