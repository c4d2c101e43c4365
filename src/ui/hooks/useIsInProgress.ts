import { useCallback, useContext, useEffect, useEffectEvent, useSyncExternalStore } from 'react';

import {
  isInProgress,
  onOperationEnd,
  subscribeToOperations,
  type MoneyOperation,
} from '../../api/payments/moneyOperations';
import { NavigationContext } from '../../shell/NavigationService';

/**
 * True while a payment of this kind is in progress, whichever screen has started it. `onEnd` is
 * called with its result even while this screen is covered, so it must check the focus before it
 * navigates.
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
