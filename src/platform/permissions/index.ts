import { PermissionsAndroid } from 'react-native';
import { device } from '../device';
import type { Permission, PermissionAnswer, Permissions } from './types';

/** The store's build does not name it, since whoever only picks pictures may not: the picker needs none. */
const mayNamePictures = process.env.EXPO_PUBLIC_IS_PLAYSTORE_BUILD !== 'true';

/** API level 33 brought the one for notifications and ended the one for writing to the storage. */
function isNeeded(permission: Permission): boolean {
  if (permission === 'READ_MEDIA_IMAGES') return mayNamePictures;
  return device.apiLevel >= 33
    ? permission !== 'WRITE_EXTERNAL_STORAGE'
    : permission !== 'POST_NOTIFICATIONS';
}

async function ask(permission: Permission): Promise<PermissionAnswer> {
  const { PERMISSIONS } = PermissionsAndroid;
  const name = PERMISSIONS[permission];
  if (permission !== 'ACCESS_FINE_LOCATION') return PermissionsAndroid.request(name);
  // Android 12 lets the user choose between both, and may ignore who asks for this one alone.
  const both = [name, PERMISSIONS.ACCESS_COARSE_LOCATION];
  return (await PermissionsAndroid.requestMultiple(both))[name];
}

/** The system refuses what it has no permission for, though an app may do it without one. */
export const permissions: Permissions = {
  check: async (permission) =>
    !isNeeded(permission) || PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS[permission]),
  request: async (permission) => (isNeeded(permission) ? ask(permission) : 'granted'),
};
