import { useContext, useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';

import { ModalContext } from './openModals';

/** A window has slid in, and the keyboard comes when it is asked for. In milliseconds. */
const MODAL_OPEN_DELAY = 300;

/**
 * For a field that is typed into at once: whether it takes the focus by itself. In a window that opens, a
 * phone would show no keyboard for it, so there `focus` is called a moment later.
 */
export function useAutoFocus(isFirst: boolean, focus: () => void): boolean {
  const isInModal = useContext(ModalContext) !== 0 && Platform.OS !== 'web';
  const needsDelay = isFirst && isInModal;
  const focusField = useEffectEvent(focus);
  useEffect(() => {
    if (!needsDelay) return;
    const timer = setTimeout(() => focusField(), MODAL_OPEN_DELAY);
    return () => clearTimeout(timer);
  }, [needsDelay]);
  return isFirst && !isInModal;
}
