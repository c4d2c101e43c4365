import { app } from '../../platform/app';
import { dialogs } from '../../platform/dialogs';

/** A permission that was refused for good can only be granted in the system settings. */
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
