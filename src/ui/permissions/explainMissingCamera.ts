import { dialogs } from '../../platform/dialogs';
import { permissions } from '../../platform/permissions';
import { promptPermissionInSettings } from './requestSettingsPermission';

/**
 * Explains why the camera has closed by itself: the user has refused the permission for good, or
 * another app is using the camera.
 */
export async function explainMissingCamera(): Promise<void> {
  if (!(await permissions.check('CAMERA').catch(() => true)))
    return promptPermissionInSettings('Camera');
  dialogs.alert(
    'Camera not available',
    'Another app may be using it. Close that app and try again.',
  );
}
