/*
 * Answers requests for Android's permissions with the prompts of the browser. A table gives some
 * permissions a function that reads the state and one that prompts. `check` only reads the state,
 * while `request` reads it first and prompts only if the answer is still open.
 */
import { dialogs } from '../dialogs';
import { sandboxUrl } from '../sandbox';
import type { Permission, PermissionResult, Permissions } from './types';

/** The permissions that browsers ask for. All others count as granted. */
const promptedPermissions: Partial<Record<Permission, PromptedPermission>> = {
  CAMERA: media('camera', { video: true }),
  RECORD_AUDIO: media('microphone', { audio: true }),
  ACCESS_COARSE_LOCATION: location(),
  ACCESS_FINE_LOCATION: location(),
  POST_NOTIFICATIONS: {
    // Without the Notification API the state is "denied", so `request` returns before `prompt`
    // would use the missing object.
    getState: async () => ('Notification' in window ? Notification.permission : 'denied'),
    prompt: async () => {
      await Notification.requestPermission();
    },
  },
  READ_CONTACTS: addressBook(),
};

interface PromptedPermission {
  /**
   * An open answer is "default" for notifications and "prompt" for the rest, so callers compare
   * only with "granted" and "denied".
   */
  getState: () => Promise<PermissionState | NotificationPermission>;
  /** Rejects if the user refuses. */
  prompt: () => Promise<void>;
}

/**
 * Browsers ask for these devices when a stream is opened, so `prompt` opens one and stops its
 * tracks at once. Otherwise the camera or microphone would stay in use. A missing device rejects
 * just like a refusal, so `request` returns "denied" for both.
 */
function media(name: string, constraints: MediaStreamConstraints): PromptedPermission {
  return {
    getState: () => queryState(name),
    async prompt() {
      const stream = await navigator.mediaDevices.getUserMedia(constraints);
      stream.getTracks().forEach((track) => track.stop());
    },
  };
}

function location(): PromptedPermission {
  return {
    getState: () => queryState('geolocation'),
    prompt: () =>
      new Promise((resolve, reject) => {
        navigator.geolocation.getCurrentPosition(
          () => resolve(),
          // The user has granted the permission, even if the position is unknown.
          (error) => (error.code === error.PERMISSION_DENIED ? reject(error) : resolve()),
        );
      }),
  };
}

/**
 * Must be read only inside the returned functions: the table above calls `addressBook` before this
 * constant is initialised.
 */
const CONTACTS_ALLOWED = 'contacts.allowed';

/** Only the sandbox has an address book. Asks the user as a phone would. */
function addressBook(): PromptedPermission {
  return {
    getState: async () => {
      if (!sandboxUrl) return 'denied';
      // Only the consent is stored. After a refusal the state is "prompt" again, and the next
      // request shows the dialog once more.
      return localStorage.getItem(CONTACTS_ALLOWED) ? 'granted' : 'prompt';
    },
    prompt: () =>
      new Promise((resolve, reject) => {
        const refuse = () => reject(new Error('The user refuses'));
        const allow = () => {
          localStorage.setItem(CONTACTS_ALLOWED, 'yes');
          resolve();
        };
        const buttons = [
          { text: "Don't allow", style: 'cancel' as const, onPress: refuse },
          { text: 'Allow', onPress: allow },
        ];
        // Closing the dialog counts as a refusal, as on a phone.
        const options = { cancelable: true, onDismiss: refuse };
        dialogs.alert('Allow Zorvani to access your contacts?', undefined, buttons, options);
      }),
  };
}

/** Returns "prompt" if the browser does not support the query. */
async function queryState(name: string): Promise<PermissionState> {
  try {
    // Rejects for a name that the browser doesn't know. With "prompt" as the answer, `check`
    // returns false, but `request` still goes on to ask.
    return (await navigator.permissions.query({ name: name as PermissionName })).state;
  } catch {
    return 'prompt';
  }
}

async function request(permission: Permission): Promise<PermissionResult> {
  const prompted = promptedPermissions[permission];
  if (!prompted || (await prompted.getState()) === 'granted') return 'granted';
  // Returned without a prompt. Outside the sandbox, READ_CONTACTS ends here.
  if ((await prompted.getState()) === 'denied') return 'never_ask_again';
  try {
    await prompted.prompt();
  } catch {
    return 'denied';
  }
  // The prompt for notifications also resolves when the user refuses, so its state is read again.
  // The other prompts reject, and their state proves nothing here: `queryState` may still say
  // "prompt" after a consent.
  const isRefused =
    permission === 'POST_NOTIFICATIONS' && (await prompted.getState()) !== 'granted';
  return isRefused ? 'denied' : 'granted';
}

export const permissions: Permissions = {
  async check(permission) {
    const prompted = promptedPermissions[permission];
    return !prompted || (await prompted.getState()) === 'granted';
  },
  request,
};
