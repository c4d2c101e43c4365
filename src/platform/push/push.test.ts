import type { RemoteMessage } from '@react-native-firebase/messaging';
import { push } from './index';

const mockPhone: { first: Partial<RemoteMessage> | null; tap?: (message: object) => void } = {
  first: null,
};
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging() {},
  getInitialNotification: async () => mockPhone.first,
  onNotificationOpenedApp: (_messaging: unknown, listener: typeof mockPhone.tap) => {
    mockPhone.tap = listener;
  },
}));

test('a tapped message is told once, though the library keeps it for whoever asks later', async () => {
  const opened = jest.fn();
  push.onOpened(opened);
  mockPhone.first = { messageId: 'b', data: { match_id: '12' } };
  mockPhone.tap?.(mockPhone.first);
  expect(opened).toHaveBeenCalledWith({ data: { match_id: '12' } });
  expect(await push.initial()).toBeNull();

  mockPhone.first = { messageId: 'c', data: {} };
  expect(await push.initial()).toEqual({ data: {} });
});
