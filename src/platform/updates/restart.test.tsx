import { notifications } from '../notifications';
import { updates } from './index';

const mockReload = jest.fn();
jest.mock('expo-updates', () => ({ reloadAsync: () => mockReload() }));

test('a restart closes the notification of a voice room first', async () => {
  const stop = jest.spyOn(notifications, 'stopForegroundService').mockRejectedValue(new Error());
  await new Promise<void>((resolve) => {
    mockReload.mockImplementation(resolve);
    updates.restart();
  });
  expect(stop).toHaveBeenCalled();
});
