import { app } from '../platform/app';
import { dialogs } from '../platform/dialogs';

/** A refused permission can only be granted on the app's page in the system settings. */
export function promptOpenSettings(permissionName: string, hint: string): void {
  const openSettings = () => {
    app.openSettings().catch(() => {});
  };
  dialogs.alert(
    `Allow Zorvani to access your ${permissionName}`,
    hint,
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Go to Settings', onPress: openSettings },
    ],
    { cancelable: true },
  );
}
