import { useContext, useEffect, useEffectEvent } from 'react';
import { Platform } from 'react-native';

import { ModalContext } from '../overlays/openModals';

/** In ms. After that, the modal has opened and the keyboard can be shown. */
const MODAL_OPEN_DELAY = 300;

/**
 * Returns the `autoFocus` of a field. In a modal, Android would show no keyboard for it, so there
 * the hook calls `focus` after a delay.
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
