import { analytics } from '../../../test/platform/analytics';
import { updates } from '../../../test/platform/updates';
import { getRecentVersionFile } from '../../api/hostedFiles/versionFile';
import { appAPKVersion, appVersion } from '../../core/config';
import type { AppVersionFile } from '../../core/versionFile';
import { getUpdateMethod } from './getUpdateMethod';
import { findScriptUpdate } from './scriptUpdate';

jest.mock('../../api/hostedFiles/versionFile');

const current: AppVersionFile = { app: { android: { current_version: appAPKVersion } } };
const manualUpdate = { version: 'v9', release_note: 'Faster' };
const silentUpdate = { version: 'v9', silentUpdate: true };

test.each<[string, object | string | null, AppVersionFile | undefined, string]>([
  ['no update', null, current, 'nothing'],
  ['an update that needs consent', manualUpdate, current, 'asks'],
  ['a silent update', silentUpdate, current, 'fetches'],
  ['the installed version', { ...silentUpdate, version: `v${appVersion}` }, current, 'nothing'],
  ['an update for a newer native build', silentUpdate, {}, 'nothing'],
  ['a silent update without a version file', silentUpdate, undefined, 'fetches'],
  ['an update without a description', '', current, 'asks'],
  ['an update with `silentUpdate` as a string', { silentUpdate: 'true' }, current, 'asks'],
])(
  'for %s, findScriptUpdate asks, fetches or does nothing',
  async (_, description, file, result) => {
    updates.sync.mockClear();
    updates.check.mockResolvedValueOnce(
      description === null
        ? null
        : {
            description:
              typeof description === 'string' ? description : JSON.stringify(description),
          },
    );
    jest.mocked(getRecentVersionFile).mockResolvedValue(file);
    const found = await findScriptUpdate();
    expect(found ? 'asks' : updates.sync.mock.calls.length > 0 ? 'fetches' : 'nothing').toBe(
      result,
    );
  },
);

test('release notes that are not a string are ignored', async () => {
  const description = JSON.stringify({ version: 'v9', release_note: { en: 'Faster' } });
  updates.check.mockResolvedValueOnce({ description });
  jest.mocked(getRecentVersionFile).mockResolvedValue(current);
  expect(await findScriptUpdate()).toMatchObject({ version: 'v9', release_note: undefined });
});

test('a silent update waits for the next start and logs its steps', async () => {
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
])('with %j, the update method is "%s"', (changes, method) => {
  expect(getUpdateMethod({ ...phone, ...changes })).toBe(method);
});
