import { TurboModuleRegistry } from 'react-native';
import { notifications } from './index';

// The library itself checks what it is given; only its native half is missing here.
const displayNotification = jest.fn(async () => {});
jest
  .spyOn(TurboModuleRegistry, 'getEnforcing')
  .mockReturnValue({ displayNotification, addListener() {}, removeListeners() {} });

test('the phone takes a plain notification, a summary and a conversation', async () => {
  await notifications.show({ title: 'Line-ups are out', channel: '2' });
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
        { text: 'Hi', timestamp: 1, person: { name: 'Asha' } },
        { text: 'Hello', timestamp: 2 },
      ],
    },
  });
  expect(displayNotification.mock.calls).toEqual([
    [expect.objectContaining({ title: 'Line-ups are out' })],
    [expect.objectContaining({ id: '1' })],
    [expect.objectContaining({ id: '17' })],
  ]);
});
