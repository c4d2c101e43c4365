import { act, fireEvent, screen } from '@testing-library/react-native';

import { openScreen } from '../../test/openScreen';
import { app } from '../../test/platform/app';
import { dialogs } from '../../test/platform/dialogs';
import { files } from '../../test/platform/files';
import { updates } from '../../test/platform/updates';
import { fetchVersionFile } from '../api/hostedFiles/versionFile';
import { appAPKVersion } from '../core/config';

jest.mock('../api/hostedFiles/versionFile');

const downloadUpdate = async () => {
  await openScreen('AppUpdate');
  await act(async () => {
    fireEvent.press(screen.getByRole('button', { name: 'Update now to play' }));
  });
};

test('the downloaded update can be installed', async () => {
  await downloadUpdate();
  await screen.findByText('APK Downloaded Successfully !');
  const path = await files.download.mock.results[0]!.value;
  dialogs.press('Install');
  fireEvent.press(screen.getByRole('button', { name: 'Install' }));
  const apk = 'application/vnd.android.package-archive';
  expect(files.open.mock.calls).toEqual([
    [path, apk],
    [path, apk],
  ]);
  expect(files.remove).not.toHaveBeenCalled();
});

test.each([
  ['another app', async () => false],
  ['unreadable', () => Promise.reject(new Error('No such file'))],
])('a downloaded file that is %s is deleted, not installed', async (_what, isOwnApk) => {
  jest.clearAllMocks();
  files.isOwnApk.mockImplementationOnce(isOwnApk);
  await downloadUpdate();
  await screen.findByText(/^The update could not be downloaded\./);
  screen.getByRole('button', { name: 'Update now to play' });
  expect(files.remove).toHaveBeenCalledWith(await files.download.mock.results[0]!.value);
  expect(dialogs.alert).not.toHaveBeenCalled();
});

test('a mistake in the version file keeps users out only until it is corrected', async () => {
  const returnWith = async (current_version: string) => {
    jest.mocked(fetchVersionFile).mockResolvedValue({ app: { android: { current_version } } });
    await act(async () => app.enter('active'));
  };
  await openScreen('AppUpdate');
  await returnWith('99.0.0');
  expect(updates.restart).not.toHaveBeenCalled();
  await returnWith(appAPKVersion);
  expect(updates.restart).toHaveBeenCalled();
});
