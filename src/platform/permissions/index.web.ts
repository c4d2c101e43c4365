import { dialogs } from '../dialogs';
import { sandboxUrl } from '../sandbox';
import type { Permission, PermissionAnswer, Permissions } from './types';

/** What the browser asks the user for. The rest it grants by itself, as a file that the user picks. */
const asked: Partial<Record<Permission, Asked>> = {
  CAMERA: media('camera', { video: true }),
  RECORD_AUDIO: media('microphone', { audio: true }),
  ACCESS_COARSE_LOCATION: location(),
  ACCESS_FINE_LOCATION: location(),
  POST_NOTIFICATIONS: {
    state: async () => ('Notification' in window ? Notification.permission : 'denied'),
    ask: async () => {
      await Notification.requestPermission();
    },
  },
  READ_CONTACTS: addressBook(),
};

interface Asked {
  state: () => Promise<PermissionState | NotificationPermission>;
  /** Fails when the user refuses. */
  ask: () => Promise<void>;
}

function media(name: string, wanted: MediaStreamConstraints): Asked {
  return {
    state: () => stateOf(name),
    async ask() {
      const stream = await navigator.mediaDevices.getUserMedia(wanted);
      stream.getTracks().forEach((track) => track.stop());
    },
  };
}

function location(): Asked {
  return {
    state: () => stateOf('geolocation'),
    ask: () =>
      new Promise((resolve, reject) => {
        navigator.geolocation.getCurrentPosition(
          () => resolve(),
          // A phone that cannot be found has still been allowed to look.
          (error) => (error.code === error.PERMISSION_DENIED ? reject(error) : resolve()),
        );
      }),
  };
}

const CONTACTS_ALLOWED = 'contacts.allowed';

/** There is one in the sandbox only, and the question is the one of a phone. */
function addressBook(): Asked {
  return {
    state: async () => {
      if (!sandboxUrl) return 'denied';
      return localStorage.getItem(CONTACTS_ALLOWED) ? 'granted' : 'prompt';
    },
    ask: () =>
      new Promise((resolve, reject) => {
        const refuse = () => reject(new Error('The user refuses'));
        const allow = () => {
          localStorage.setItem(CONTACTS_ALLOWED, 'yes');
          resolve();
        };
        const responses = [
          { text: "Don't allow", style: 'cancel' as const, onPress: refuse },
          { text: 'Allow', onPress: allow },
        ];
        // Whoever goes back refuses, as on a phone.
        const ways = { cancelable: true, onDismiss: refuse };
        dialogs.alert('Allow Zorvani to access your contacts?', undefined, responses, ways);
      }),
  };
}

/** Some browsers do not tell about all of them; then the user is asked. */
async function stateOf(name: string): Promise<PermissionState> {
  try {
    return (await navigator.permissions.query({ name: name as PermissionName })).state;
  } catch {
    return 'prompt';
  }
}

async function request(permission: Permission): Promise<PermissionAnswer> {
  const about = asked[permission];
  if (!about || (await about.state()) === 'granted') return 'granted';
  if ((await about.state()) === 'denied') return 'never_ask_again';
  try {
    await about.ask();
  } catch {
    return 'denied';
  }
  const isRefused = permission === 'POST_NOTIFICATIONS' && (await about.state()) !== 'granted';
  return isRefused ? 'denied' : 'granted';
}

export const permissions: Permissions = {
  async check(permission) {
    const about = asked[permission];
    return !about || (await about.state()) === 'granted';
  },
  request,
};
