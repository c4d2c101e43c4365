import { device } from '../platform/device';
import { permissions } from '../platform/permissions';
import { promptOpenSettings } from './promptOpenSettings';

/** Whether the app may use the phone's pictures; asks the user where nobody has yet. */
export async function requestPicturesPermission(): Promise<boolean> {
  const permission = device.apiLevel >= 33 ? 'READ_MEDIA_IMAGES' : 'WRITE_EXTERNAL_STORAGE';
  return (await permissions.request(permission)) === 'granted';
}

/** Asks for access to the phone's pictures. Whoever refuses is shown the way to the settings. */
export async function requestWriteExternalStoragePermission(): Promise<boolean> {
  if (await requestPicturesPermission()) return true;
  promptOpenSettings(
    'Storage (Photos and Media)',
    'Zorvani needs the storage access to share content with your friends.',
  );
  return false;
}
