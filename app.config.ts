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

// From the Firebase console. Push messages on phones need it.
const googleServices = './google-services.json';
const hasGoogleServices = existsSync(googleServices);

// Native code sets up these services when the app starts. Without their settings, they are
// disabled.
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
  // Font size, language, and Bluetooth devices with arrow keys. None of them changes the app. The
  // display size does: views only adopt it when the activity restarts.
  ['./plugins/withConfigChanges', ['fontScale', 'locale', 'layoutDirection', 'navigation']],
  ['./plugins/withNewsChannel', { id: '2' }],
  './plugins/withPrivateNotificationActivity',
  './plugins/withPrivatePages',
  './plugins/withHostnameChecks',
  './plugins/withRequestsSentOnce',
  './plugins/withLaunchIntentOnce',
  './plugins/withSettingsAsInput',
  './plugins/withSigning',
  './plugins/withCompileSdk',
  [
    './plugins/withGradleProperties',
    {
      // Release builds need more metaspace than the 512 MB of the template.
      'org.gradle.jvmargs': '-Xmx4096m -XX:MaxMetaspaceSize=1536m',
      // Compresses the native libraries, which are most of the APK. The Play Store does so itself.
      'expo.useLegacyPackaging': String(!isPlaystoreBuild),
    },
  ],
  [
    './plugins/withApplication',
    {
      // Only the sandbox may be used without TLS.
      usesCleartextTraffic: !!process.env.EXPO_PUBLIC_SANDBOX_URL?.startsWith('http:'),
      // Android 10 requires this for saving images to the public folder.
      requestLegacyExternalStorage: true,
      // Photos are cropped in full size, which takes up to 200 MB of memory on some phones.
      largeHeap: true,
      // The app is in English. On phones set to Urdu or Arabic, newer versions of React Native
      // mirror the screens, but not their animations.
      supportsRtl: false,
    },
  ],
  './plugins/withVoiceRooms',
  [
    './plugins/withoutLibraries',
    [
      // For sharing the screen. Its permission would need an explanation in the Play Store.
      'io.agora.rtc:full-screen-sharing',
      // The camera's barcode scanner, which is much larger than the camera itself. The setting of
      // the camera library has no effect unless the library is compiled with the app.
      'com.google.mlkit:barcode-scanning',
      'com.google.android.gms:play-services-code-scanner',
      'androidx.camera:camera-mlkit-vision',
    ],
  ],
  [
    './plugins/withPackageVisibility',
    // The checkout offers the payment apps that are installed.
    { packages: ['com.twitter.android', 'com.whatsapp'], schemes: ['upi'] },
  ],
  // Cheap phones have no autofocus. Photos can also be chosen from the gallery.
  ['./plugins/withOptionalHardware', ['camera', 'camera.autofocus']],
  './plugins/withDarkBars',
  [
    'expo-splash-screen',
    { image: './assets/splash.png', imageWidth: 112, backgroundColor: '#0e1527' },
  ],
  'expo-secure-store',
  // Included in the build, since fonts loaded by JavaScript would appear late, from a cache that
  // may be cleared.
  [
    'expo-font',
    { android: { fonts: [fontDefinition('Regular', 400), fontDefinition('Bold', 700)] } },
  ],
];

// The app shows notifications about messages of other users. Android shows those of the operator.
const notificationIcons = ['notif_icon', 'notification_icon'].map((name) => ({
  name,
  path: './assets/notification.png',
  type: 'small',
}));
// A voice chat continues while the user does something else.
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
// Its native code starts the service even without a key, so the module is left out then.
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
  // Over-the-air updates only run on builds with the same version.
  runtimeVersion: appAPKVersion,
  updates: updateUrl
    ? {
        url: updateUrl,
        // The app checks for updates itself. If it crashes at its start, it cannot, so the library
        // does it then.
        checkAutomatically: 'ON_ERROR_RECOVERY',
        // Must be set here. If the running app set it, its own bundle and older ones would no
        // longer match.
        requestHeaders: {
          'expo-channel-name': isPlaystoreBuild ? updateKeys.store : updateKeys.direct,
        },
        // The app only runs updates that are signed with this certificate.
        codeSigningCertificate: updateCertificate,
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
      }
    : { enabled: false },
  android: {
    package: 'com.zorvani.play',
    versionCode: appPlaystoreVersion,
    adaptiveIcon: { foregroundImage: './assets/icon-foreground.png', backgroundColor: '#0041ff' },
    ...(hasGoogleServices && { googleServicesFile: googleServices }),
    // Otherwise, Android copies settings of the libraries to the user's Google account. They contain
    // personal data, such as the last 100 push messages.
    allowBackup: false,
    // A link's target may be in its query, which intent filters cannot match, so the app handles
    // all paths. The bare domain has no path and opens in the browser, where the forced update
    // sends users.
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
      // The Play Store updates its builds itself, and forbids access to all images just for
      // choosing one.
      ...(isPlaystoreBuild ? [] : ['READ_MEDIA_IMAGES', 'REQUEST_INSTALL_PACKAGES']),
    ].map(permission),
    // Libraries request these permissions for features that the app does not use.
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
