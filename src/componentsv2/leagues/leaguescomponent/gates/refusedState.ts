import { DeviceEventEmitter } from 'react-native';

import { isPlaystoreBuild } from '../../../../core/config';
import { isFromRestrictedState, type PaidPlayUser } from '../../../../core/paidPlay';

const EVENT = 'IllegalStateModal';

/** The store's build shows nothing of a league to users from a state where nobody may play for money. */
export const isStateRefused = (user: PaidPlayUser, fromStore = isPlaystoreBuild): boolean =>
  fromStore && isFromRestrictedState(user);

/** Any league may ask the list around it to say why the user cannot play. */
export const explainRefusedState = (): void => {
  DeviceEventEmitter.emit(EVENT, true);
};

export function onStateRefused(listener: (isRefused: boolean) => void): () => void {
  const subscription = DeviceEventEmitter.addListener(EVENT, listener);
  return () => subscription.remove();
}
