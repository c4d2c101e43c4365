import { useCallback, useContext, useEffect, useEffectEvent, useSyncExternalStore } from 'react';

import { isUnderWay, listenTo, watchMoney, type Subject } from '../api/money';
import { NavigationContext } from '../shell/NavigationService';

/**
 * Whether money is being moved for this subject, whichever screen asked for it. `onEnd` hears how it
 * ended, also while this screen is covered: what leads to another screen asks whether it still has the
 * focus.
 */
export function useUnderWay<End>(subject: Subject<End>, onEnd?: (end: End) => void): boolean {
  const { name } = subject;
  const navigation = useContext(NavigationContext);
  const hear = useEffectEvent((end: End) => {
    const isSeen = navigation?.isFocused() ?? true;
    onEnd?.(end);
    return isSeen && onEnd !== undefined;
  });
  useEffect(() => listenTo<End>({ name }, (end) => hear(end)), [name]);

  const now = useCallback(() => isUnderWay({ name }), [name]);
  return useSyncExternalStore(watchMoney, now);
}
