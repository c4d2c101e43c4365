import { createEmitter } from '../../src/platform/emitter';
import type { Push, PushMessage } from '../../src/platform/push/types';
import { mockFunctions } from './mockFunctions';

const arrived = createEmitter<PushMessage>();
const opened = createEmitter<PushMessage>();
const tokens = createEmitter<string>();

/** `receive` simulates a message while the app is open, `tap` a message that opens the app. */
export const push = {
  ...mockFunctions<Push>({
    token: async () => 'push-token',
    onTokenRefresh: tokens.subscribe,
    requestPermission: async () => true,
    setBackgroundHandler: () => {},
    subscribe: arrived.subscribe,
    initial: async () => null,
    onOpened: opened.subscribe,
  }),
  receive: arrived.emit,
  tap: opened.emit,
  refreshToken: tokens.emit,
};
