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
  ['the version in use', download, android('2.0.16'), false],
  ['a newer one', download, android('2.0.17'), true],
  ['an older one', download, android('2.0.15'), true],
  ['none named', download, android(), true],
  ['an empty file', download, {}, true],
  ['the same on iOS', iphone, ios('2.1.6'), false],
  ['a later text on iOS', iphone, ios('2.1.7'), true],
  ['a later number but not a later text on iOS', iphone, ios('2.1.10'), false],
  ['none named on iOS', iphone, {}, false],
  ['the same number in the store', store, playstore(39), false],
  ['a later number in the store', store, playstore(40), true],
  ['none named in the store', store, playstore(), false],
])('outdated: %s', (_, build, file, outdated) => {
  expect(isOutdated(file, build)).toBe(outdated);
});

test('A store build is shown the pictures of the store and goes where the platform says', () => {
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
