import { TurboModuleRegistry } from 'react-native';
import notifyKit, { AndroidGroupAlertBehavior } from 'react-native-notify-kit';
import { notifications } from './index';

// The library itself validates the notifications. Only its native module is mocked.
const mockNative = {
  getConstants: () => ({ ANDROID_API_LEVEL: 34 }),
  createChannel: jest.fn(async () => {}),
  displayNotification: jest.fn(async () => {}),
  getDisplayedNotifications: jest.fn(),
  cancelAllNotificationsWithIds: jest.fn(async () => {}),
  stopForegroundService: jest.fn(async () => {}),
  addListener() {},
  removeListeners() {},
};
jest.spyOn(TurboModuleRegistry, 'getEnforcing').mockReturnValue(mockNative);

test('notifications, summaries and conversations are valid and escaped', async () => {
  await notifications.show({
    title: 'Tom & Jerry',
    body: 'Toss\nat 7',
    channel: '2',
    largeIcon: '',
  });
  await notifications.show({ id: '1', channel: '3', group: '1', groupSummary: true });
  await notifications.show({
    id: '17',
    title: 'Asha',
    channel: '3',
    group: '1',
    alertByChildren: true,
    opensApp: true,
    actions: [{ id: 'reply', title: 'Reply', input: { placeholder: 'Reply to Asha' } }],
    conversation: {
      person: { name: 'You', icon: undefined },
      messages: [
        { text: 'I <3 you all', timestamp: 1, person: { name: 'Asha' } },
        { text: 'Hello', timestamp: 2 },
      ],
    },
  });
  const messages = [{ text: 'I &lt;3 you all' }, { text: 'Hello' }];
  expect(mockNative.displayNotification.mock.calls).toMatchObject([
    [{ title: 'Tom &amp; Jerry', android: { style: { text: 'Toss<br>at 7' } } }],
    [{ id: '1' }],
    [{ id: '17', android: { style: { messages } } }],
  ]);
});

test('important channels make a sound, silent notifications do not', async () => {
  await notifications.createChannel({ id: '2', name: 'News', important: true });
  expect(mockNative.createChannel).toHaveBeenCalledWith(
    expect.objectContaining({ sound: 'default' }),
  );

  // Only the summary of the group would make a sound, and this group has none.
  await notifications.show({ title: 'Rockets', channel: '4', silent: true });
  expect(mockNative.displayNotification).toHaveBeenLastCalledWith(
    expect.objectContaining({
      android: expect.objectContaining({
        groupId: 'silent',
        groupAlertBehavior: AndroidGroupAlertBehavior.SUMMARY,
      }),
    }),
  );
});

test.each([
  [['1', '17'], ['1']],
  [['1', '17', '18'], []],
])('closing the last of %j also closes the summary', async (shown, cancelled) => {
  mockNative.getDisplayedNotifications.mockResolvedValue(
    shown.map((id) => ({
      notification: { id, android: { groupId: '1', groupSummary: id === '1' } },
    })),
  );
  mockNative.cancelAllNotificationsWithIds.mockClear();
  await notifications.closeEmptyGroup('1', '17');
  const ids = mockNative.cancelAllNotificationsWithIds.mock.calls.flatMap(
    ([first]: unknown[]) => first,
  );
  expect(ids).toEqual(cancelled);
});

test('the foreground service stops only if it runs, and its task resolves', async () => {
  const registerService = jest.spyOn(notifyKit, 'registerForegroundService');
  const talk = { id: 'clubtalk', channel: '1', voiceRoom: { color: '#ff0000', since: 1 } };
  mockNative.displayNotification.mockRejectedValueOnce(new Error('Not allowed in the background'));
  await expect(notifications.show(talk)).rejects.toThrow();
  await notifications.stopForegroundService();
  expect(mockNative.stopForegroundService).not.toHaveBeenCalled();

  await notifications.show(talk);
  const onTaskEnd = jest.fn();
  void registerService.mock.lastCall![0]({}).then(onTaskEnd);
  await notifications.show(talk);
  expect(onTaskEnd).not.toHaveBeenCalled();
  await notifications.stopForegroundService();
  await notifications.stopForegroundService();
  expect(mockNative.stopForegroundService).toHaveBeenCalledTimes(1);
  expect(onTaskEnd).toHaveBeenCalled();
});
