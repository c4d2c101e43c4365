import { useContext, useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';

import { ModalContext } from './openModals';

/** A window has slid in, and the keyboard comes when it is asked for. In milliseconds. */
const OPEN = 300;

/**
 * For a field that is typed into at once: whether it takes the focus by itself. In a window that opens, a
 * phone would show no keyboard for it, so there `focus` is called a moment later.
 */
export function useAutoFocus(isFirst: boolean, focus: () => void): boolean {
  const isInWindow = useContext(ModalContext) !== 0 && Platform.OS !== 'web';
  const isLate = isFirst && isInWindow;
  const takeFocus = useEffectEvent(focus);
  useEffect(() => {
    if (!isLate) return;
    const timer = setTimeout(() => takeFocus(), OPEN);
    return () => clearTimeout(timer);
  }, [isLate]);
  return isFirst && !isInWindow;
}
