/** Android's permissions, without the prefix "android.permission.". */
export type Permission =
  | 'ACCESS_COARSE_LOCATION'
  | 'ACCESS_FINE_LOCATION'
  | 'CAMERA'
  | 'POST_NOTIFICATIONS'
  | 'READ_CONTACTS'
  | 'READ_EXTERNAL_STORAGE'
  | 'READ_MEDIA_IMAGES'
  | 'RECORD_AUDIO'
  | 'WRITE_EXTERNAL_STORAGE';

export type PermissionResult = 'granted' | 'denied' | 'never_ask_again';

export interface Permissions {
  /** Returns true if the permission is granted. Does not ask the user. */
  check: (permission: Permission) => Promise<boolean>;
  /** Asks the user if necessary. */
  request: (permission: Permission) => Promise<PermissionResult>;
}
