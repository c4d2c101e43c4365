import { device } from '../../platform/device';
import { permissions } from '../../platform/permissions';
import { promptOpenSettings } from './promptOpenSettings';

/** Returns true if the app may access the phone's images. Asks the user if necessary. */
export async function requestPicturesPermission(): Promise<boolean> {
  const permission = device.apiLevel >= 33 ? 'READ_MEDIA_IMAGES' : 'WRITE_EXTERNAL_STORAGE';
  return (await permissions.request(permission)) === 'granted';
}

/** Requests access to the phone's images. After a refusal, a dialog leads to the settings. */
export async function requestWriteExternalStoragePermission(): Promise<boolean> {
  if (await requestPicturesPermission()) return true;
  promptOpenSettings(
    'Storage (Photos and Media)',
    'Zorvani needs the storage access to share content with your friends.',
  );
  return false;
}
