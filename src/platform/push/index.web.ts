import { device } from '../device';
import { createEmitter } from '../emitter';
import { canNotify, showInBrowser } from '../notifications/browser';
import { launch, onSandboxEvent, sandboxUrl } from '../sandbox';
import type { Push, PushMessage } from './types';

const arrived = createEmitter<PushMessage>();
const opened = createEmitter<PushMessage>();
let background: ((message: PushMessage) => Promise<void>) | undefined;

function deliver(message: PushMessage): void {
  if (document.visibilityState === 'visible') {
    arrived.emit(message);
    return;
  }
  // As on a phone, the system itself shows a message that comes with a text.
  if (message.notification && canNotify()) {
    const { title = '', body } = message.notification;
    showInBrowser({ title, body, onPress: () => opened.emit(message) });
  }
  background?.(message).catch(() => {});
}

let isConnected = false;
let isStartTold = false;

function connect(): void {
  if (isConnected) return;
  isConnected = true;
  onSandboxEvent('push', deliver);
}

export const push: Push = {
  /** The sandbox reaches the page under the device's own id. */
  token: async () => (sandboxUrl ? device.uniqueId() : null),
  onTokenRefresh: () => () => {},
  async requestPermission() {
    return 'Notification' in window && (await Notification.requestPermission()) === 'granted';
  },
  setBackgroundHandler(handler) {
    background = handler;
    connect();
  },
  subscribe(listener) {
    connect();
    return arrived.subscribe(listener);
  },
  async initial() {
    if (isStartTold) return null;
    isStartTold = true;
    const { notification } = await launch();
    return notification ? { data: notification } : null;
  },
  onOpened(listener) {
    connect();
    return opened.subscribe(listener);
  },
};
