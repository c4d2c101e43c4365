import { existsSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import { require as load } from 'tsx/cjs/api';

const { appAPKVersion, appPlaystoreVersion, isPlaystoreBuild } = load(
  './src/core/config.ts',
  __filename,
) as typeof import('./src/core/config');

// Push messages on a phone need this file of the messaging project's console.
const googleServices = './google-services.json';
const hasGoogleServices = existsSync(googleServices);

const permission = (name: string) => `android.permission.${name}`;

const config: ExpoConfig = {
  name: 'Zorvani',
  slug: 'zorvani',
  version: appAPKVersion,
  orientation: 'portrait',
  platforms: ['android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  android: {
    package: 'com.zorvani.play',
    versionCode: appPlaystoreVersion,
    ...(hasGoogleServices && { googleServicesFile: googleServices }),
    permissions: [
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'CAMERA',
      'POST_NOTIFICATIONS',
      'READ_CONTACTS',
      'READ_MEDIA_IMAGES',
      'RECORD_AUDIO',
      // The store updates its own builds; the others install the new one themselves.
      ...(isPlaystoreBuild ? [] : ['REQUEST_INSTALL_PACKAGES']),
    ].map(permission),
    // Libraries ask for these in the app's name, for things that it does not do.
    blockedPermissions: [
      'ACCESS_NOTIFICATION_POLICY',
      'READ_MEDIA_AUDIO',
      'READ_MEDIA_VIDEO',
      'RECEIVE_BOOT_COMPLETED',
      'SCHEDULE_EXACT_ALARM',
      'SYSTEM_ALERT_WINDOW',
      'WRITE_CONTACTS',
    ].map(permission),
  },
  plugins: [
    ['./plugins/withMainActivity', { component: 'Zorvani' }],
    ...(hasGoogleServices ? ['@react-native-firebase/app'] : []),
  ],
};

export default config;
