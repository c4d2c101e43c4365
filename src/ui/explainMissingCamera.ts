import { dialogs } from '../platform/dialogs';
import { permissions } from '../platform/permissions';
import { promptPermissionInSettings } from './requestSettingsPermission';

/**
 * Says why the camera closes by itself. Who has refused it for good is asked no more, and would only see that
 * nothing happens; where it is allowed, something else keeps it.
 */
export async function explainMissingCamera(): Promise<void> {
  if (!(await permissions.check('CAMERA').catch(() => true)))
    return promptPermissionInSettings('Camera');
  dialogs.alert(
    'Camera not available',
    'Another app may be using it. Close that app and try again.',
  );
}
