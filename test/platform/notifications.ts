import { emitter } from '../../src/platform/emitter';
import type { NotificationEvent, Notifications } from '../../src/platform/notifications/types';
import { recorded } from './recorded';

const events = emitter<NotificationEvent>();

/** `happen` plays what the user does with a notification while the app is on screen. */
export const notifications = {
  ...recorded<Notifications>({
    createChannelGroup: async () => {},
    createChannel: async () => {},
    show: async () => {},
    closeGroup: async () => {},
    cancelAll: async () => {},
    stopForegroundService: async () => {},
    subscribe: events.subscribe,
    setBackgroundHandler: () => {},
  }),
  happen: events.emit,
};
