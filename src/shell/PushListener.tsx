import { useEffect, useSyncExternalStore } from 'react';

import { actions } from '../api';
import { followMessages } from '../api/push/listener';
import { appStorage } from '../core/storage';
import { device } from '../platform/device';
import { permissions } from '../platform/permissions';
import { push } from '../platform/push';
import { currentPlace, watchPlace } from './navigation/navigator';
import { isInside } from './navigation/rules';
import { registerToken } from './startUp';

/** A logout forgets the push token, and the next user has to be reached too. */
async function keepReachable(): Promise<void> {
  if (await appStorage.get('fcmToken')) return;
  await registerToken(await push.token(), actions);
}

/** Draws nothing; handles push messages while the user is in the app. */
export function PushListener(): null {
  const inside = useSyncExternalStore(watchPlace, () => isInside(currentPlace()));
  useEffect(() => {
    if (!inside) return;
    keepReachable().catch(console.warn);
    if (device.os === 'android' && device.apiLevel >= 33) {
      permissions.request('POST_NOTIFICATIONS').catch(() => {});
    }
    return followMessages();
  }, [inside]);
  return null;
}
