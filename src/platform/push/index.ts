import {
  AuthorizationStatus,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  requestPermission,
  setBackgroundMessageHandler,
  type RemoteMessage,
} from '@react-native-firebase/messaging';
import type { Push, PushMessage } from './types';

function toMessage({ notification, data = {} }: RemoteMessage): PushMessage {
  const texts = Object.entries(data).map(([name, value]) => [
    name,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  return {
    ...(notification && { notification: { title: notification.title, body: notification.body } }),
    data: Object.fromEntries(texts),
  };
}

/** A build without an account at the messaging service runs all the same; nothing reaches it. */
function listen(subscribe: () => () => void): () => void {
  try {
    return subscribe();
  } catch {
    return () => {};
  }
}

export const push: Push = {
  async token() {
    try {
      return await getToken(getMessaging());
    } catch {
      return null;
    }
  },
  onTokenRefresh: (listener) => listen(() => onTokenRefresh(getMessaging(), listener)),
  async requestPermission() {
    const status = await requestPermission(getMessaging());
    return status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL;
  },
  setBackgroundHandler(handler) {
    listen(() => {
      setBackgroundMessageHandler(getMessaging(), (message) => handler(toMessage(message)));
      return () => {};
    });
  },
  subscribe: (listener) =>
    listen(() => onMessage(getMessaging(), (message) => listener(toMessage(message)))),
  async initial() {
    try {
      const message = await getInitialNotification(getMessaging());
      return message && toMessage(message);
    } catch {
      return null;
    }
  },
  onOpened: (listener) =>
    listen(() =>
      onNotificationOpenedApp(getMessaging(), (message) => listener(toMessage(message))),
    ),
};
