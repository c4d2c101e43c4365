import { DeviceEventEmitter } from 'react-native';

import { isPlaystoreBuild } from '../../../../core/config';
import { isFromRestrictedState, type PaidPlayUser } from '../../../../core/money/paidPlay';

const EVENT = 'IllegalStateModal';

/**
 * True if the leagues must not open. Only the Play Store build hides them from users in restricted
 * states.
 */
export const areLeaguesHiddenFrom = (user: PaidPlayUser, fromStore = isPlaystoreBuild): boolean =>
  fromStore && isFromRestrictedState(user);

/** Opens `RestrictedStateNotice`, which is part of the list of leagues. */
export const showRestrictedStateNotice = (): void => {
  DeviceEventEmitter.emit(EVENT, true);
};

export function onRestrictedStateNotice(listener: (isOpen: boolean) => void): () => void {
  const subscription = DeviceEventEmitter.addListener(EVENT, listener);
  return () => subscription.remove();
}
