import { PermissionsAndroid } from 'react-native';
import { device } from '../device';
import type { Permission, PermissionResult, Permissions } from './types';

/** The store's build does not name it, since whoever only picks pictures may not: the picker needs none. */
const canReadPictures = process.env.EXPO_PUBLIC_IS_PLAYSTORE_BUILD !== 'true';

/** API level 33 brought the one for notifications and ended the one for writing to the storage. */
function isNeeded(permission: Permission): boolean {
  if (permission === 'READ_MEDIA_IMAGES') return canReadPictures;
  return device.apiLevel >= 33
    ? permission !== 'WRITE_EXTERNAL_STORAGE'
    : permission !== 'POST_NOTIFICATIONS';
}

/** What is asked for together with a permission, whose own answer counts. */
function getCompanion(permission: Permission): keyof typeof PermissionsAndroid.PERMISSIONS | null {
  // Android 12 lets the user choose between both, and may ignore who asks for this one alone.
  if (permission === 'ACCESS_FINE_LOCATION') return 'ACCESS_COARSE_LOCATION';
  // Since then, whoever talks with wireless earphones has to allow them.
  return permission === 'RECORD_AUDIO' && device.apiLevel >= 31 ? 'BLUETOOTH_CONNECT' : null;
}

async function requestWithCompanion(permission: Permission): Promise<PermissionResult> {
  const { PERMISSIONS } = PermissionsAndroid;
  const name = PERMISSIONS[permission];
  const companion = getCompanion(permission);
  if (!companion) return PermissionsAndroid.request(name);
  return (await PermissionsAndroid.requestMultiple([name, PERMISSIONS[companion]]))[name];
}

/** The system refuses what it has no permission for, though an app may do it without one. */
export const permissions: Permissions = {
  check: async (permission) =>
    !isNeeded(permission) || PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS[permission]),
  request: async (permission) =>
    isNeeded(permission) ? requestWithCompanion(permission) : 'granted',
};
