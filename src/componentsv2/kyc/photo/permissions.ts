import { device } from '../../../platform/device';
import { requestSettingsPermission } from '../../../ui/requestSettingsPermission';

/** Whether the camera may be used. Who refuses is shown the way to the settings. */
export const askForCamera = async (): Promise<boolean> =>
  !(await requestSettingsPermission({
    permission: 'CAMERA',
    cameraPermission: true,
    permissionName: 'Camera',
  }).catch(() => true));

/** The same for the phone's photos. */
export const askForGallery = async (): Promise<boolean> =>
  !(await requestSettingsPermission({
    permission: 'READ_EXTERNAL_STORAGE',
    permissionName: device.apiLevel > 30 ? 'Photos and Videos' : 'Storage',
  }).catch(() => true));
