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
  const handleEnd = useEffectEvent((end: End) => {
    const isFocused = navigation?.isFocused() ?? true;
    onEnd?.(end);
    return isFocused && onEnd !== undefined;
  });
  useEffect(() => onOperationEnd<End>({ name }, (end) => handleEnd(end)), [name]);

  const getSnapshot = useCallback(() => isInProgress({ name }), [name]);
  return useSyncExternalStore(subscribeToOperations, getSnapshot);
}
