/** The phone's runtime permissions, under Android's names without their prefix. */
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
  /** Whether it is granted, without asking the user. */
  check: (permission: Permission) => Promise<boolean>;
  /** Asks the user, unless it is granted already. */
  request: (permission: Permission) => Promise<PermissionResult>;
}
