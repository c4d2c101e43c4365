import { device } from '../platform/device';
import { permissions } from '../platform/permissions';
import { promptOpenSettings } from './promptOpenSettings';

interface PermissionRequest {
  permission: 'CAMERA' | 'READ_EXTERNAL_STORAGE';
  /** Set with `CAMERA`. */
  cameraPermission?: boolean;
  /** What the user is told that it is for. */
  permissionName: string;
}

/** Shows the way to the settings, where alone a permission can still be given that was refused for good. */
export const promptPermissionInSettings = (name: string): void =>
  promptOpenSettings(name, `Go to App Permissions and allow ${name} to perform action`);

/**
 * Asks for the camera or the gallery. True when it is refused: then the user has been shown the way to
 * the settings, and the caller stops.
 */
export async function requestSettingsPermission({
  permission,
  cameraPermission = false,
  permissionName,
}: PermissionRequest): Promise<boolean> {
  // Since API level 33 there is a permission for photos alone, and none for the whole storage.
  const hasPhotos = device.apiLevel > 32 && !cameraPermission;
  const response = await permissions.request(hasPhotos ? 'READ_MEDIA_IMAGES' : permission);
  if (response === 'granted') return false;
  promptPermissionInSettings(permissionName);
  return true;
}
