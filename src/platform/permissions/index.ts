import { PermissionsAndroid } from 'react-native';
import { device } from '../device';
import type { Permission, Permissions } from './types';

/** API level 33 brought the one for notifications and ended the one for writing to the storage. */
const isNeeded = (permission: Permission): boolean =>
  device.apiLevel >= 33
    ? permission !== 'WRITE_EXTERNAL_STORAGE'
    : permission !== 'POST_NOTIFICATIONS';

/** The system refuses what it has no permission for, though an app may do it without one. */
export const permissions: Permissions = {
  check: async (permission) =>
    !isNeeded(permission) || PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS[permission]),
  request: async (permission) =>
    isNeeded(permission)
      ? PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS[permission])
      : 'granted',
};
