import { analytics } from '../../../test/platform/analytics';
import { updates } from '../../../test/platform/updates';
import { getRecentVersionFile } from '../../api/versionFile';
import { appAPKVersion, appVersion } from '../../core/config';
import type { AppVersionFile } from '../../core/versionFile';
import { getUpdateMethod } from './getUpdateMethod';
import { findScriptUpdate } from './scriptUpdate';

jest.mock('../../api/versionFile');

const current: AppVersionFile = { app: { android: { current_version: appAPKVersion } } };
const manualUpdate = { version: 'v9', release_note: 'Faster' };
const silentUpdate = { version: 'v9', silentUpdate: true };

test.each<[string, object | string | null, AppVersionFile | undefined, string]>([
  ['none', null, current, 'nothing'],
  ['one for the user to take', manualUpdate, current, 'asks'],
  ['a silent one', silentUpdate, current, 'fetches'],
  ['the one that runs', { ...silentUpdate, version: `v${appVersion}` }, current, 'nothing'],
  ['one for the next native build', silentUpdate, {}, 'nothing'],
  ['one while the version file is out of reach', silentUpdate, undefined, 'fetches'],
  ['one without a word', '', current, 'asks'],
  ['one that is silent in words only', { silentUpdate: 'true' }, current, 'asks'],
])('a package: %s', async (_, description, file, result) => {
  updates.sync.mockClear();
  updates.check.mockResolvedValueOnce(
    description === null
      ? null
      : {
          description: typeof description === 'string' ? description : JSON.stringify(description),
        },
  );
  jest.mocked(getRecentVersionFile).mockResolvedValue(file);
  const found = await findScriptUpdate();
  expect(found ? 'asks' : updates.sync.mock.calls.length > 0 ? 'fetches' : 'nothing').toBe(result);
});

test('release notes that are no text are left out', async () => {
  const description = JSON.stringify({ version: 'v9', release_note: { en: 'Faster' } });
  updates.check.mockResolvedValueOnce({ description });
  jest.mocked(getRecentVersionFile).mockResolvedValue(current);
  expect(await findScriptUpdate()).toMatchObject({ version: 'v9', release_note: undefined });
});

test('a silent package waits for the next start, and its steps are counted', async () => {
  updates.check.mockResolvedValueOnce({ description: JSON.stringify(silentUpdate) });
  updates.sync.mockImplementationOnce(async ({ onStatus }) => {
    expect(updates.holdRestarts).toHaveBeenCalled();
    onStatus?.('downloading');
    onStatus?.('failed');
    onStatus?.('installed');
  });
  analytics.logEvent.mockClear();
  await findScriptUpdate();
  expect(analytics.logEvent.mock.calls.map(([name]) => name)).toEqual([
    'codepush_downloading_package',
    'codepush_update_installed',
  ]);
});

const phone = {
  isDownloaded: false,
  redirectToWeb: false,
  os: 'android' as const,
  apiLevel: 34,
  fromStore: false,
};

test.each([
  [{}, 'download'],
  [{ apiLevel: 33 }, 'download'],
  [{ apiLevel: 32 }, 'downloadIfAllowed'],
  [{ fromStore: true }, 'store'],
  [{ os: 'ios' as const }, 'appStore'],
  [{ redirectToWeb: true, fromStore: true }, 'webSite'],
  [{ isDownloaded: true, redirectToWeb: true }, 'install'],
])('with %j the new native build comes by the road "%s"', (changes, method) => {
  expect(getUpdateMethod({ ...phone, ...changes })).toBe(method);
});
