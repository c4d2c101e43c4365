/*
 * Receives push messages from the sandbox instead of a push service. While the page is visible,
 * `deliver` passes them to the subscribers. Otherwise it may show a browser notification, whose
 * press emits the message as opened, and runs the background handler.
 */
import { device } from '../device';
import { createEmitter } from '../emitter';
import { canNotify, showInBrowser } from '../notifications/browser';
import { getLaunchData, onSandboxEvent, sandboxUrl } from '../sandbox';
import type { Push, PushMessage } from './types';

const receivedMessages = createEmitter<PushMessage>();
const openedMessages = createEmitter<PushMessage>();
let backgroundHandler: ((message: PushMessage) => Promise<void>) | undefined;

function deliver(message: PushMessage): void {
  if (document.visibilityState === 'visible') {
    receivedMessages.emit(message);
    return;
  }
  // As on phones, the system shows messages that contain a notification.
  if (message.notification && canNotify()) {
    const { title = '', body } = message.notification;
    showInBrowser({ title, body, onPress: () => openedMessages.emit(message) });
  }
  // Runs whether or not a notification was shown. Nothing waits for the handler, so its rejection
  // is dropped here instead of surfacing as an unhandled one.
  backgroundHandler?.(message).catch(() => {});
}

let isConnected = false;
let isInitialMessageRead = false;

/**
 * Called by every method that needs messages, in whatever order the app uses them. A second
 * registration of `deliver` would deliver each message twice.
 */
function connect(): void {
  if (isConnected) return;
  isConnected = true;
  onSandboxEvent('push', deliver);
}

export const push: Push = {
  /** The sandbox uses the device's id as its token. */
  getToken: async () => (sandboxUrl ? device.getUniqueId() : null),
  onTokenRefresh: () => () => {},
  async requestPermission() {
    return 'Notification' in window && (await Notification.requestPermission()) === 'granted';
  },
  setBackgroundHandler(handler) {
    backgroundHandler = handler;
    connect();
  },
  subscribe(listener) {
    connect();
    return receivedMessages.subscribe(listener);
  },
  async getInitialMessage() {
    if (isInitialMessageRead) return null;
    // Set before the `await`, so a second call made meanwhile gets null and not the same
    // notification.
    isInitialMessageRead = true;
    const { notification } = await getLaunchData();
    return notification ? { data: notification } : null;
  },
  onOpened(listener) {
    connect();
    return openedMessages.subscribe(listener);
  },
};
