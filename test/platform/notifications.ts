import { createEmitter } from '../../src/platform/emitter';
import type { NotificationEvent, Notifications } from '../../src/platform/notifications/types';
import { mockFunctions } from './mockFunctions';

const events = createEmitter<NotificationEvent>();

/** `emit` simulates what the user does with a notification while the app is open. */
export const notifications = {
  ...mockFunctions<Notifications>({
    createChannelGroup: async () => {},
    createChannel: async () => {},
    show: async () => {},
    closeEmptyGroup: async () => {},
    cancelAll: async () => {},
    stopForegroundService: async () => {},
    subscribe: events.subscribe,
    setBackgroundHandler: () => {},
  }),
  emit: events.emit,
};
