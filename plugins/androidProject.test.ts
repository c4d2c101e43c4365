/**
 * Generates the Android project from app.config.ts, and reads it together with the manifests of the
 * libraries. Nothing is compiled.
 */
import assert from 'node:assert/strict';
import { execFile } from 'node:child_process';
import {
  cpSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { after, test } from 'node:test';
import { promisify } from 'node:util';
import { AndroidConfig } from 'expo/config-plugins';

const { readAndroidManifestAsync } = AndroidConfig.Manifest;
type Manifest = Awaited<ReturnType<typeof readAndroidManifestAsync>>['manifest'];

mkdirSync('.cache', { recursive: true });
/**
 * Not in `android`, which belongs to the developer. In a subfolder, the projects find the packages
 * of this one.
 */
const projectsFolder = mkdtempSync('.cache/project-');
after(() => rmSync(projectsFolder, { recursive: true, force: true }));

/** The part of google-services.json that the plugins read. */
const googleServices = {
  project_info: { project_number: '1', project_id: 'zorvani' },
  client: [{ client_info: { mobilesdk_app_id: '1:1:android:1', android_client_info: {} } }],
};

async function generate(name: string, settings: Record<string, string>) {
  const folder = resolve(projectsFolder, name);
  for (const part of ['app.config.ts', 'package.json', 'assets', 'plugins', 'src'])
    cpSync(part, join(folder, part), { recursive: true });
  writeFileSync(join(folder, 'google-services.json'), JSON.stringify(googleServices));
  writeFileSync(join(folder, 'certificate.pem'), '');
  await promisify(execFile)(
    process.execPath,
    [resolve('node_modules/expo/bin/cli'), 'prebuild', '-p', 'android', '--no-install'],
    {
      cwd: folder,
      env: { ...process.env, CI: 'true', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...settings },
    },
  );
  const read = (path: string) => readFile(join(folder, 'android', path), 'utf8');
  const { manifest } = await readAndroidManifestAsync(
    join(folder, 'android/app/src/main/AndroidManifest.xml'),
  );
  return { read, manifest };
}

const libraries = readdirSync('node_modules')
  .flatMap((name) =>
    name.startsWith('@')
      ? readdirSync(join('node_modules', name)).map((packageName) => join(name, packageName))
      : name,
  )
  .map((name) => join('node_modules', name, 'android/src/main/AndroidManifest.xml'))
  .filter(existsSync);
const libraryManifests = Promise.all(
  libraries.map(async (path) => (await readAndroidManifestAsync(path)).manifest),
);

/** The last entry of a name wins. The app's own manifest is last. */
const mergeEntries = (entries: (readonly [string, boolean])[]) =>
  [...new Map(entries)].flatMap(([name, isIncluded]) => (isIncluded ? name : [])).sort();

const getPermissions = async (appManifest: Manifest) =>
  mergeEntries(
    [...(await libraryManifests), appManifest]
      .flatMap((manifest) => manifest['uses-permission'] ?? [])
      .map(({ $ }) => [
        $['android:name'].replace('android.permission.', ''),
        !('tools:node' in $ && $['tools:node'] === 'remove'),
      ]),
  );

/** The components that other apps can start. */
const getExported = async (appManifest: Manifest) =>
  mergeEntries(
    [...(await libraryManifests), appManifest]
      .flatMap(({ application: [application] = [] }) => [
        ...(application?.activity ?? []),
        ...(application?.receiver ?? []),
        ...(application?.service ?? []),
      ])
      .map(({ $ }) => [$['android:name'].split('.').pop() ?? '', $['android:exported'] === 'true']),
  );

const directBuild = generate('direct', {});
const storeBuild = generate('store', {
  EXPO_PUBLIC_IS_PLAYSTORE_BUILD: 'true',
  EXPO_PUBLIC_SANDBOX_URL: 'http://localhost:4100',
  EXPO_PUBLIC_ATTRIBUTION_KEY: 'key',
  EXPO_PUBLIC_UPDATE_URL: 'https://updates.example',
  EXPO_PUBLIC_UPDATE_CERTIFICATE: './certificate.pem',
  EXPO_PUBLIC_UPDATE_KEY_DIRECT: 'direct key',
  EXPO_PUBLIC_UPDATE_KEY_STORE: 'store key',
});

void test('the manifest contains only the permissions that the app uses', async () => {
  const direct = await getPermissions((await directBuild).manifest);
  assert.deepEqual(direct, [
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'ACCESS_NETWORK_STATE',
    // On some phones, notifications don't pop up without it.
    'ACCESS_NOTIFICATION_POLICY',
    'ACCESS_WIFI_STATE',
    'BLUETOOTH',
    'BLUETOOTH_CONNECT',
    'CAMERA',
    'DOWNLOAD_WITHOUT_NOTIFICATION',
    'FOREGROUND_SERVICE',
    'FOREGROUND_SERVICE_MICROPHONE',
    'INTERNET',
    'MODIFY_AUDIO_SETTINGS',
    'POST_NOTIFICATIONS',
    'READ_CONTACTS',
    'READ_EXTERNAL_STORAGE',
    'READ_MEDIA_IMAGES',
    'RECORD_AUDIO',
    'REQUEST_INSTALL_PACKAGES',
    'VIBRATE',
    'WAKE_LOCK',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  const storePermissions = new Set(await getPermissions((await storeBuild).manifest));
  assert.deepEqual(
    direct.filter((name) => !storePermissions.has(name)),
    ['READ_MEDIA_IMAGES', 'REQUEST_INSTALL_PACKAGES'],
  );
});

void test('other apps can only start the expected components', async () => {
  assert.deepEqual(await getExported((await directBuild).manifest), [
    'AlarmPermissionBroadcastReceiver',
    'MainActivity',
    'OpeningActivity',
    'ReactNativeFirebaseMessagingReceiver',
  ]);
});

void test('the app can see apps for payments and sharing', async () => {
  const { read } = await directBuild;
  const [queries = ''] =
    /<queries>[^]*<\/queries>/.exec(await read('app/src/main/AndroidManifest.xml')) ?? [];
  for (const name of ['"upi" android:host="*"', '"com.whatsapp"', '"com.twitter.android"'])
    assert.ok(queries.includes(name), name);
});

void test("the icon starts the activity that keeps the app's state", async () => {
  const { manifest } = await directBuild;
  const findActivities = (category: string) =>
    manifest.application?.[0]?.activity
      ?.filter((activity) =>
        activity['intent-filter']?.some((filter) =>
          filter.category?.some(({ $ }) => $['android:name'].endsWith(`.${category}`)),
        ),
      )
      .map(({ $ }) => $['android:name']);
  assert.deepEqual(findActivities('LAUNCHER'), ['.OpeningActivity']);
  assert.deepEqual(findActivities('INFO'), ['.MainActivity']);
});

void test('a new font size or language does not close the screens', async () => {
  const { manifest } = await directBuild;
  const main = AndroidConfig.Manifest.getMainActivityOrThrow({ manifest });
  const changes = main.$['android:configChanges']?.split('|') ?? [];
  for (const name of ['uiMode', 'screenSize', 'fontScale', 'locale', 'layoutDirection'])
    assert.ok(changes.includes(name), name);
});

void test('links to every path of the web site open the app', async () => {
  const { manifest } = await directBuild;
  const linkData = manifest.application?.[0]?.activity
    ?.flatMap((activity) => activity['intent-filter'] ?? [])
    .flatMap(({ data = [] }) => data.map(({ $ }) => $))
    .filter((data) => data['android:host']);
  assert.deepEqual(linkData, [
    {
      'android:scheme': 'https',
      'android:host': 'www.zorvani.example',
      'android:pathPrefix': '/',
    },
  ]);
});

void test('unencrypted requests are allowed only with a sandbox', async () => {
  const allowsCleartext = async (project: typeof directBuild) =>
    (await project).manifest.application?.[0]?.$['android:usesCleartextTraffic'];
  assert.equal(await allowsCleartext(directBuild), 'false');
  assert.equal(await allowsCleartext(storeBuild), 'true');
});

void test('backups of the phone contain no data of the app', async () => {
  const { manifest } = await directBuild;
  assert.equal(manifest.application?.[0]?.$['android:allowBackup'], 'false');
});

void test("releases are signed with the app's own key", async () => {
  const gradle = await (await directBuild).read('app/build.gradle');
  const release = /buildTypes \{[^]*?release \{[^]*?signingConfig (\S+)/.exec(gradle);
  assert.equal(release?.[1], 'signingConfigs.release');
});

void test('the build requests script updates with its key, and after a crash', async () => {
  const { manifest } = await storeBuild;
  const settingOf = (name: string) =>
    manifest.application?.[0]?.['meta-data']?.find(({ $ }) => $['android:name'].endsWith(name))?.$[
      'android:value'
    ];
  assert.equal(settingOf('REQUEST_HEADERS_KEY'), '{"expo-channel-name":"store key"}');
  assert.equal(settingOf('CHECK_ON_LAUNCH'), 'ERROR_RECOVERY_ONLY');
});

void test('the build finds the hostname check that the Play Store refuses', async () => {
  const gradle = await (await storeBuild).read('app/build.gradle');
  const [, path = ''] = /file\('(.*BlobUtilUtils\.java)'\)/.exec(gradle) ?? [];
  const [, pattern = ''] = /replaceFirst\(\/(.+)\/,/.exec(gradle) ?? [];
  const source = await readFile(join('node_modules/react-native-blob-util/android', path), 'utf8');
  assert.ok(pattern);
  assert.match(source, new RegExp(pattern), 'adapt or remove plugins/withHostnameChecks.js');
});

void test('the build denies the camera to web pages with the installed library', async () => {
  const gradle = await (await directBuild).read('app/build.gradle');
  const [, path = ''] = /file\('(.*RNCWebChromeClient\.java)'\)/.exec(gradle) ?? [];
  const [, original = ''] = /def grants = '(.+)'/.exec(gradle) ?? [];
  const source = await readFile(join('node_modules/react-native-webview/android', path), 'utf8');
  assert.ok(original && source.includes(original), 'adapt plugins/withPrivatePages.js');
});

void test("the app's own module is linked", async () => {
  // The same command as in the generated project.
  const resolveArgs = ['resolve', '--platform', 'android', '--json'];
  const command = ['--eval', "require('expo/bin/autolinking')", 'expo-modules-autolinking'];
  const { stdout } = await promisify(execFile)(process.execPath, [...command, ...resolveArgs]);
  assert.match(stdout, /"com\.zorvani\.platform\.CloseAfterCrashPackage"/);
  assert.match(stdout, /"com\.zorvani\.platform\.PlatformModule"/);
});

void test('a service without a key is not linked', async () => {
  const readGradleSettings = async (project: typeof directBuild) =>
    (await project).read('settings.gradle');
  // The exclusion must be set before the modules are linked.
  const exclusion = /exclude = \['@config-plugins\/react-native-branch'\]\n[^]*useExpoModules\(\)/;
  assert.match(await readGradleSettings(directBuild), exclusion);
  assert.doesNotMatch(await readGradleSettings(storeBuild), exclusion);
});

void test('the build contains only phone architectures and the used voice libraries', async () => {
  const { read } = await directBuild;
  const properties = await read('gradle.properties');
  assert.match(properties, /^reactNativeArchitectures=armeabi-v7a,arm64-v8a$/m);
  assert.match(properties, /^android.packagingOptions.excludes=.*libagora_clear_vision/m);
  assert.match(await read('app/build.gradle'), /exclude .*module: 'full-screen-sharing'/);
});

void test('fonts are included in the build', async () => {
  const application = await (
    await directBuild
  ).read('app/src/main/java/com/zorvani/play/MainApplication.kt');
  const families = application.matchAll(/addCustomFont\(this, "(.+?)"/g);
  // As in `src/ui/theme/fonts.ts`.
  assert.deepEqual(
    Array.from(families, ([, family]) => family),
    ['ProductSans-Regular', 'ProductSans-Bold'],
  );
});

void test("the splash screen has the app's logo, the navigation bar no strip", async () => {
  const { read } = await directBuild;
  const resources = 'app/src/main/res';
  assert.match(await read(`${resources}/values/colors.xml`), /"splashscreen_background">#0e1527</);
  const styles = await read(`${resources}/values/styles.xml`);
  const [, splashTheme] = /name="Theme.App.SplashScreen"([^]*?)<\/style>/.exec(styles) ?? [];
  assert.match(splashTheme ?? '', /"windowSplashScreenAnimatedIcon">@drawable\/splashscreen_logo</);
  const [, theme] = /name="AppTheme"([^]*?)<\/style>/.exec(styles) ?? [];
  assert.match(theme ?? '', /"android:enforceNavigationBarContrast">false</);
  assert.match(
    await read('app/src/main/java/com/zorvani/play/MainActivity.kt'),
    /registerOnActivity/,
  );
});
