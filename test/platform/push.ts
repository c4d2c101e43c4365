import { createEmitter } from '../../src/platform/emitter';
import type { Push, PushMessage } from '../../src/platform/push/types';
import { mockFunctions } from './mockFunctions';

const receivedMessages = createEmitter<PushMessage>();
const openedMessages = createEmitter<PushMessage>();
const tokens = createEmitter<string>();

/** `receive` simulates a message while the app is open, `tap` a message that opens the app. */
export const push = {
  ...mockFunctions<Push>({
    getToken: async () => 'push-token',
    onTokenRefresh: tokens.subscribe,
    requestPermission: async () => true,
    setBackgroundHandler: () => {},
    subscribe: receivedMessages.subscribe,
    getInitialMessage: async () => null,
    onOpened: openedMessages.subscribe,
  }),
  receive: receivedMessages.emit,
  tap: openedMessages.emit,
  refreshToken: tokens.emit,
};
