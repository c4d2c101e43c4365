import { device } from '../platform/device';
import { permissions } from '../platform/permissions';
import { offerSettings } from './offerSettings';

/** Asks for access to the phone's pictures. Whoever refuses is shown the way to the settings. */
export async function requestWriteExternalStoragePermission(): Promise<boolean> {
  const permission = device.apiLevel >= 33 ? 'READ_MEDIA_IMAGES' : 'WRITE_EXTERNAL_STORAGE';
  if ((await permissions.request(permission)) === 'granted') return true;
  offerSettings(
    'Storage (Photos and Media)',
    'Zorvani needs the storage access to share content with your friends.',
  );
  return false;
}
