import { existsSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import { require as load } from 'tsx/cjs/api';

const { appAPKVersion, appPlaystoreVersion, isPlaystoreBuild, updateKeys } = load(
  './src/core/config.ts',
  __filename,
) as typeof import('./src/core/config');
const { webSite } = load(
  './src/core/webSite.ts',
  __filename,
) as typeof import('./src/core/webSite');

// Push messages on a phone need this file of the messaging project's console.
const googleServices = './google-services.json';
const hasGoogleServices = existsSync(googleServices);

// Outside services that the phone's half sets up when the app starts: without these they stay off.
const updateUrl = process.env.EXPO_PUBLIC_UPDATE_URL;
const updateCertificate = process.env.EXPO_PUBLIC_UPDATE_CERTIFICATE;
if (updateUrl && !updateCertificate) {
  throw new Error('Script updates must be signed: set EXPO_PUBLIC_UPDATE_CERTIFICATE as well.');
}
const attributionKey = process.env.EXPO_PUBLIC_ATTRIBUTION_KEY;

const fontDefinition = (face: string, weight: number) => ({
  fontFamily: `ProductSans-${face}`,
  fontDefinitions: [{ path: `./assets/fonts/ProductSans-${face}.ttf`, weight }],
});

const plugins: NonNullable<ExpoConfig['plugins']> = [
  ['./plugins/withMainActivity', { component: 'Zorvani' }],
  './plugins/withOpeningActivity',
  ['./plugins/withNewsChannel', { id: '2' }],
  './plugins/withOwnNotificationPresses',
  './plugins/withRequestsSentOnce',
  './plugins/withStartFollowedOnce',
  './plugins/withSettings',
  './plugins/withSigning',
  './plugins/withCompileSdk',
  // A release needs more than the template's half a gigabyte of metaspace.
  [
    './plugins/withGradleProperties',
    { 'org.gradle.jvmargs': '-Xmx4096m -XX:MaxMetaspaceSize=1536m' },
  ],
  [
    './plugins/withApplication',
    {
      // Only the sandbox is spoken to in the clear.
      usesCleartextTraffic: !!process.env.EXPO_PUBLIC_SANDBOX_URL?.startsWith('http:'),
      // Android 10 writes into the phone's own folder of pictures for nobody else.
      requestLegacyExternalStorage: true,
      // Photos are cut in their full size, which on some phones is two hundred megabytes in memory.
      largeHeap: true,
    },
  ],
  './plugins/withVoiceRooms',
  [
    './plugins/withVisibleApps',
    // The checkout offers the payment apps that it finds.
    { packages: ['com.twitter.android', 'com.whatsapp'], schemes: ['upi'] },
  ],
  './plugins/withDarkBars',
  [
    'expo-splash-screen',
    { image: './assets/splash.png', imageWidth: 112, backgroundColor: '#0e1527' },
  ],
  'expo-secure-store',
  // Loaded by the script, they would come later, from a cache that may be cleared meanwhile.
  [
    'expo-font',
    { android: { fonts: [fontDefinition('Regular', 400), fontDefinition('Bold', 700)] } },
  ],
];

// Other people's messages are drawn by the app, the operator's own by the phone.
const notificationIcons = ['notif_icon', 'notification_icon'].map((name) => ({
  name,
  path: './assets/notification.png',
  type: 'small',
}));
// A club's talk goes on while its user does something else.
const foregroundService = { types: ['microphone'] };
plugins.push([
  'react-native-notify-kit',
  { android: { icons: notificationIcons, foregroundService } },
]);

if (hasGoogleServices) {
  plugins.push('@react-native-firebase/app', '@react-native-firebase/crashlytics', [
    '@react-native-firebase/messaging',
    { android: { notificationIcon: 'notification_icon' } },
  ]);
}
const attribution = '@config-plugins/react-native-branch';
// Its native half starts the service with the app, with a key or without.
plugins.push(
  attributionKey
    ? [attribution, { apiKey: attributionKey }]
    : ['./plugins/withoutModules', [attribution]],
);

const permission = (name: string) => `android.permission.${name}`;

const config: ExpoConfig = {
  name: 'Zorvani',
  slug: 'zorvani',
  version: appAPKVersion,
  orientation: 'portrait',
  platforms: ['android', 'web'],
  icon: './assets/icon.png',
  backgroundColor: '#0e1527',
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png' },
  // A script package runs on the builds of the version that it was made for.
  runtimeVersion: appAPKVersion,
  updates: updateUrl
    ? {
        url: updateUrl,
        // The app looks for packages itself.
        checkAutomatically: 'NEVER',
        // Set by the running app, the key would make strangers of its own script and of older packages.
        requestHeaders: {
          'expo-channel-name': isPlaystoreBuild ? updateKeys.store : updateKeys.direct,
        },
        // Nothing runs that its holder has not signed.
        codeSigningCertificate: updateCertificate,
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
      }
    : { enabled: false },
  android: {
    package: 'com.zorvani.play',
    versionCode: appPlaystoreVersion,
    adaptiveIcon: { foregroundImage: './assets/icon-foreground.png', backgroundColor: '#0041ff' },
    ...(hasGoogleServices && { googleServicesFile: googleServices }),
    // What a link leads to may stand in its query, of which Android knows nothing: all paths come here. The
    // site's bare address has none, and stays in the browser, where the update notice sends people.
    intentFilters: [
      {
        action: 'VIEW',
        category: ['BROWSABLE', 'DEFAULT'],
        autoVerify: true,
        data: { scheme: 'https', host: new URL(webSite).hostname, pathPrefix: '/' },
      },
    ],
    permissions: [
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'BLUETOOTH_CONNECT',
      'CAMERA',
      'POST_NOTIFICATIONS',
      'READ_CONTACTS',
      'RECORD_AUDIO',
      // The store updates its builds by itself, and lets none see all pictures only to pick one.
      ...(isPlaystoreBuild ? [] : ['READ_MEDIA_IMAGES', 'REQUEST_INSTALL_PACKAGES']),
    ].map(permission),
    // Libraries ask for these in the app's name, for things that it does not do.
    blockedPermissions: [
      'RECEIVE_BOOT_COMPLETED',
      'SCHEDULE_EXACT_ALARM',
      'SYSTEM_ALERT_WINDOW',
      'WRITE_CONTACTS',
    ].map(permission),
  },
  plugins,
};

export default config;
