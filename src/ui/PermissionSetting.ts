import { app } from '../platform/app';

/** Called after the user has refused a permission. */
export async function PermissionSetting(_permission: string): Promise<void> {
  await app.openSettings();
}
