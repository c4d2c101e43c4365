import { PermissionsAndroid } from 'react-native';
import type { Permissions } from './types';

export const permissions: Permissions = {
  check: (permission) => PermissionsAndroid.check(PermissionsAndroid.PERMISSIONS[permission]),
  request: (permission) => PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS[permission]),
};
