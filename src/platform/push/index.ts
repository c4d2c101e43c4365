/*
 * Connects the app to Firebase messaging and converts its messages to `PushMessage`. If Firebase
 * fails, `getToken` and `getInitialMessage` return null, and the subscriptions do nothing.
 * `getInitialMessage` and `onOpened` share a set of message ids, so whichever sees a tap first
 * reports it and the other stays quiet.
 */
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
import { stringifyValues } from './stringifyValues';
import type { Push, PushMessage } from './types';

/**
 * Spreading an undefined notification adds nothing, so a message with data alone has no
 * `notification` key.
 */
const toMessage = ({ notification, data = {} }: RemoteMessage): PushMessage => ({
  ...(notification && { notification: { title: notification.title, body: notification.body } }),
  data: stringifyValues(data),
});

const openedMessageIds = new Set<string>();

/**
 * The library reports a tap that reopens the app twice: as an event, and as the initial
 * notification.
 */
function isNewTap({ messageId = '' }: RemoteMessage): boolean {
  // For the id "a", the first call returns true and the second false. Messages without an id can't
  // be told apart, so they are not stored and each counts as new.
  const isNew = !openedMessageIds.has(messageId);
  if (messageId) openedMessageIds.add(messageId);
  return isNew;
}

/** Builds without a Firebase account still run, but receive no messages. */
function subscribeSafely(subscribe: () => () => void): () => void {
  // Catches only what is thrown during the call itself. Callers therefore pass a function, so that
  // `getMessaging()` also runs inside the `try`.
  try {
    return subscribe();
  } catch {
    return () => {};
  }
}

export const push: Push = {
  async getToken() {
    try {
      return await getToken(getMessaging());
    } catch {
      return null;
    }
  },
  onTokenRefresh: (listener) => subscribeSafely(() => onTokenRefresh(getMessaging(), listener)),
  async requestPermission() {
    const status = await requestPermission(getMessaging());
    // Provisional means that iOS delivers notifications quietly without having asked the user, so
    // messages can arrive.
    return status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL;
  },
  setBackgroundHandler(handler) {
    subscribeSafely(() => {
      setBackgroundMessageHandler(getMessaging(), (message) => handler(toMessage(message)));
      // The library returns nothing to unsubscribe with, so this only satisfies the type.
      return () => {};
    });
  },
  subscribe: (listener) =>
    subscribeSafely(() => onMessage(getMessaging(), (message) => listener(toMessage(message)))),
  async getInitialMessage() {
    try {
      const message = await getInitialNotification(getMessaging());
      return message && isNewTap(message) ? toMessage(message) : null;
    } catch {
      return null;
    }
  },
  onOpened: (listener) =>
    subscribeSafely(() =>
      onNotificationOpenedApp(getMessaging(), (message) => {
        if (isNewTap(message)) listener(toMessage(message));
      }),
    ),
};
