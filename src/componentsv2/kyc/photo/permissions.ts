import { device } from '../../../platform/device';
import { requestSettingsPermission } from '../../../ui/permissions/requestSettingsPermission';

/** Returns true if the camera may be used. After a refusal, the user can open the settings. */
export const askForCamera = async (): Promise<boolean> =>
  !(await requestSettingsPermission({
    permission: 'CAMERA',
    cameraPermission: true,
    permissionName: 'Camera',
  }).catch(() => true));

export const askForGallery = async (): Promise<boolean> =>
  !(await requestSettingsPermission({
    permission: 'READ_EXTERNAL_STORAGE',
    permissionName: device.apiLevel > 30 ? 'Photos and Videos' : 'Storage',
  }).catch(() => true));
