import { permissionType } from '../../core/constants';
import { retrieveItem } from '../../core/storage/retrieveItem';
import { storeData } from '../../core/storage/storage';
import { device } from '../../platform/device';
import { promptOpenSettings } from './promptOpenSettings';

const MAX_REFUSALS = 3;

/**
 * Counts refusals of a permission. Since Android 11, the system soon stops asking, so after three
 * refusals a dialog leads to the settings.
 */
export async function PermissionSetting(permission: keyof typeof permissionType): Promise<void> {
  if (device.os !== 'android' || device.apiLevel < 30) return;

  const stored = await retrieveItem(permission);
  const refusals = typeof stored === 'number' ? stored : 0;
  if (refusals < MAX_REFUSALS) {
    await storeData(permission, JSON.stringify(refusals + 1));
    return;
  }
  const word = permissionType[permission];
  promptOpenSettings(word, `Go to Permission and turn on ${word}`);
}
