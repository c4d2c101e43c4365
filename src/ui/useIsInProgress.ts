import { useCallback, useContext, useEffect, useEffectEvent, useSyncExternalStore } from 'react';

import {
  isInProgress,
  onOperationEnd,
  subscribeToOperations,
  type MoneyOperation,
} from '../api/money';
import { NavigationContext } from '../shell/NavigationService';

/**
 * Whether money is being moved for this operation, whichever screen asked for it. `onEnd` hears how it
 * ended, also while this screen is covered: what leads to another screen asks whether it still has the
 * focus.
 */
export function useIsInProgress<End>(
  operation: MoneyOperation<End>,
  onEnd?: (end: End) => void,
): boolean {
  const { name } = operation;
  const navigation = useContext(NavigationContext);
  const hear = useEffectEvent((end: End) => {
    const isSeen = navigation?.isFocused() ?? true;
    onEnd?.(end);
    return isSeen && onEnd !== undefined;
  });
  useEffect(() => onOperationEnd<End>({ name }, (end) => hear(end)), [name]);

  const now = useCallback(() => isInProgress({ name }), [name]);
  return useSyncExternalStore(subscribeToOperations, now);
}
