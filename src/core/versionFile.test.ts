import { appAPKVersion, appPlaystoreVersion } from './config';
import { isOutdated, updateNotice, type AppVersionFile, type Build } from './versionFile';

const download: Build = { os: 'android', fromStore: false };
const iphone: Build = { os: 'ios', fromStore: false };
const store: Build = { os: 'android', fromStore: true };

const android = (current_version?: string): AppVersionFile => ({
  app: { android: { current_version }, ios: { current_version: '9' } },
});
const ios = (current_version?: string): AppVersionFile => ({ app: { ios: { current_version } } });
const playstore = (current_version_number?: number): AppVersionFile => ({
  ...android('9'),
  playstore: { current_version_number },
});

test.each<[string, Build, AppVersionFile, boolean]>([
  ['with the current version', download, android(appAPKVersion), false],
  ['with a newer version', download, android('99.0.0'), true],
  ['with an older version', download, android('1.0.0'), true],
  ['without a version', download, android(), true],
  ['with an empty file', download, {}, true],
  ['with the current version on iOS', iphone, ios('2.1.6'), false],
  ['with a newer version on iOS', iphone, ios('2.1.7'), true],
  ['with a newer version that is not a greater string on iOS', iphone, ios('2.1.10'), false],
  ['without a version on iOS', iphone, {}, false],
  ['with the current version in the Play Store', store, playstore(appPlaystoreVersion), false],
  ['with a newer version in the Play Store', store, playstore(appPlaystoreVersion + 1), true],
  ['without a version in the Play Store', store, playstore(), false],
])('checks whether a build is outdated %s', (_, build, file, outdated) => {
  expect(isOutdated(file, build)).toBe(outdated);
});

test("a Play Store build gets the store's image and the platform's redirect", () => {
  const file: AppVersionFile = {
    app: {
      android: { current_version: '9', image_url: 'download.png', redirect_to_web: true },
    },
    playstore: { current_version_number: 40, image_url: 'store.png', is_video: false },
  };
  expect(updateNotice(file, store)).toMatchObject({
    image_url: 'store.png',
    is_video: false,
    redirect_to_web: true,
  });
  expect(updateNotice(file, download)).toMatchObject({ image_url: 'download.png' });
});
