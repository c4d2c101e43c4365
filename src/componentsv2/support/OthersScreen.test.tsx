import { act, fireEvent, screen } from '@testing-library/react-native';

import { openScreen } from '../../../test/openScreen';
import { updates } from '../../../test/platform/updates';
import { appVersion } from '../../core/config';
import type { Sync } from '../../platform/updates/types';

const open = async (description: string | null) => {
  updates.check.mockResolvedValueOnce(description === null ? null : { description });
  await openScreen('OthersScreen', {
    user: { id: 4, email: 'a@b.example' },
    actions: { getProfile: async () => {}, getWithdrawInfo: async () => true },
  });
};
const packageOf = (version: string, silentUpdate = true) =>
  JSON.stringify({ version, silentUpdate });

test.each([
  [null, false],
  ['no JSON', false],
  [packageOf(`v${appVersion}`), false],
  [packageOf('v9', false), false],
  [packageOf('v9'), true],
])('an update with the description %s is offered: %s', async (description, isOffered) => {
  await open(description);
  expect(screen.queryAllByText('Update')).toHaveLength(isOffered ? 1 : 0);
  expect(screen.queryAllByText('App is up to date 🎉')).toHaveLength(isOffered ? 0 : 1);
});

test('a failed download can be repeated and does not block restarts', async () => {
  let sync!: Sync;
  let fail = () => {};
  updates.sync.mockImplementation((given) => {
    sync = given;
    return new Promise((_resolve, reject) => {
      fail = () => reject(new Error('offline'));
    });
  });
  await open(packageOf('v9'));
  fireEvent.press(screen.getByText('Update'));
  act(() => sync.onStatus?.('downloading'));
  screen.getByText('⬇️ Downloading update... 0%');
  act(() => sync.onProgress?.({ receivedBytes: 5, totalBytes: 0 }));
  screen.getByText('⬇️ Downloading update... 0%');
  act(() => sync.onProgress?.({ receivedBytes: 2, totalBytes: 3 }));
  screen.getByText('⬇️ Downloading update... 66%');
  updates.allowRestarts.mockClear();
  await act(async () => fail());
  expect(updates.allowRestarts).toHaveBeenCalled();

  fireEvent.press(screen.getByText('Update'));
  act(() => sync.onStatus?.('installed'));
  fireEvent.press(screen.getByText('🔄 Close and reopen the app'));
  expect(updates.restart).toHaveBeenCalled();
});

test('an update for another native build stays offered and does not block restarts', async () => {
  updates.sync.mockImplementation(async ({ onVersionMismatch, onStatus }) => {
    onVersionMismatch?.();
    onStatus?.('upToDate');
  });
  await open(packageOf('v9'));
  updates.allowRestarts.mockClear();
  await act(async () => fireEvent.press(screen.getByText('Update')));
  screen.getByText('Update');
  expect(updates.allowRestarts).toHaveBeenCalled();
});
