import { device } from '../../platform/device';
import { permissions } from '../../platform/permissions';
import { promptOpenSettings } from './promptOpenSettings';

interface PermissionRequest {
  permission: 'CAMERA' | 'READ_EXTERNAL_STORAGE';
  /** True for `CAMERA`. */
  cameraPermission?: boolean;
  permissionName: string;
}

/** Leads the user to the settings, where a permission that was refused for good can be granted. */
export const promptPermissionInSettings = (name: string): void =>
  promptOpenSettings(name, `Go to App Permissions and allow ${name} to perform action`);

/**
 * Requests access to the camera or the gallery. Returns true if it was refused. The user has then
 * seen a dialog that leads to the settings.
 */
export async function requestSettingsPermission({
  permission,
  cameraPermission = false,
  permissionName,
}: PermissionRequest): Promise<boolean> {
  // Since API level 33, there is a permission for images only, and none for the whole storage.
  const hasPhotos = device.apiLevel > 32 && !cameraPermission;
  const response = await permissions.request(hasPhotos ? 'READ_MEDIA_IMAGES' : permission);
  if (response === 'granted') return false;
  promptPermissionInSettings(permissionName);
  return true;
}
