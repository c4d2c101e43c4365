import { PermissionsAndroid } from 'react-native';
import { device } from '../device';
import type { Permission, PermissionResult, Permissions } from './types';

/**
 * The Play Store doesn't allow this permission for apps that only pick images. The image picker
 * works without it.
 */
const canReadPictures = process.env.EXPO_PUBLIC_IS_PLAYSTORE_BUILD !== 'true';

/** API level 33 has added POST_NOTIFICATIONS and removed WRITE_EXTERNAL_STORAGE. */
function isNeeded(permission: Permission): boolean {
  if (permission === 'READ_MEDIA_IMAGES') return canReadPictures;
  return device.apiLevel >= 33
    ? permission !== 'WRITE_EXTERNAL_STORAGE'
    : permission !== 'POST_NOTIFICATIONS';
}

/**
 * Returns a permission that must be requested together with this one. Its own result is ignored.
 */
function getCompanion(permission: Permission): keyof typeof PermissionsAndroid.PERMISSIONS | null {
  // Android 12 may ignore a request for the precise location alone, since users can choose the
  // approximate one.
  if (permission === 'ACCESS_FINE_LOCATION') return 'ACCESS_COARSE_LOCATION';
  // Since Android 12, wireless headsets need a permission of their own.
  return permission === 'RECORD_AUDIO' && device.apiLevel >= 31 ? 'BLUETOOTH_CONNECT' : null;
}

async function requestWithCompanion(permission: Permission): Promise<PermissionResult> {
  const { PERMISSIONS } = PermissionsAndroid;
  const name = PERMISSIONS[permission];
  const companion = getCompanion(permission);
  if (!companion) return PermissionsAndroid.request(name);
  return (await PermissionsAndroid.requestMultiple([name, PERMISSIONS[companion]]))[name];
}

/** Android refuses permissions that it does not know, so these count as granted. */
export const permissions: Permissions = {
  check: async (permission) =>
    !isNeeded(permission) || PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS[permission]),
  request: async (permission) =>
    isNeeded(permission) ? requestWithCompanion(permission) : 'granted',
};
