import type { RemoteMessage } from '@react-native-firebase/messaging';
import { push } from './index';

const mockMessaging: { first: Partial<RemoteMessage> | null; tap?: (message: object) => void } = {
  first: null,
};
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging() {},
  getInitialNotification: async () => mockMessaging.first,
  onNotificationOpenedApp: (_messaging: unknown, listener: typeof mockMessaging.tap) => {
    mockMessaging.tap = listener;
  },
}));

test('a tapped message is reported only once', async () => {
  const opened = jest.fn();
  push.onOpened(opened);
  mockMessaging.first = { messageId: 'b', data: { match_id: '12' } };
  mockMessaging.tap?.(mockMessaging.first);
  expect(opened).toHaveBeenCalledWith({ data: { match_id: '12' } });
  expect(await push.getInitialMessage()).toBeNull();

  mockMessaging.first = { messageId: 'c', data: {} };
  expect(await push.getInitialMessage()).toEqual({ data: {} });
});
