import { useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { dispatchBackPress } from '../hooks/useBackButton';
import { palette } from '../theme/palette';
import type { PlatformModalProps } from './platformModalProps';

const openModals = new Set<Element>();

function handleKey({ key, repeat, defaultPrevented }: KeyboardEvent): void {
  // An alert above the modal handles the key itself.
  if (key === 'Escape' && !repeat && !defaultPrevented) dispatchBackPress();
}

/**
 * Makes everything behind the topmost modal inert. The topmost modal is the last one in the page.
 */
function updateInert(): void {
  const topModal = [...document.body.children].findLast((element) => openModals.has(element));
  document.getElementById('root')?.toggleAttribute('inert', !!topModal);
  for (const modal of openModals) modal.toggleAttribute('inert', modal !== topModal);
  if (topModal) document.addEventListener('keydown', handleKey);
  else document.removeEventListener('keydown', handleKey);
}

/**
 * The focused button. Fields don't get the focus back, since it would reopen the phone's keyboard.
 */
function focusedButton(): HTMLElement | undefined {
  const focused = document.activeElement;
  return focused instanceof HTMLElement && !focused.matches('input, textarea')
    ? focused
    : undefined;
}

/**
 * Moves the focus into the modal, and back to the button that opened it, for users of keyboards and
 * screen readers.
 */
export function PlatformModal({ isShown, children }: PlatformModalProps) {
  const view = useRef<View>(null);
  const [opener] = useState(focusedButton);

  useEffect(() => {
    const modal = view.current as unknown as HTMLElement | null;
    if (!isShown || !modal) return;
    openModals.add(modal);
    updateInert();
    if (!modal.contains(document.activeElement)) modal.focus({ preventScroll: true });
    return () => {
      openModals.delete(modal);
      updateInert();
    };
  }, [isShown]);

  useEffect(
    () => () => {
      if (document.activeElement === document.body) opener?.focus({ preventScroll: true });
    },
    [opener],
  );

  return createPortal(
    <View
      ref={view}
      role="dialog"
      aria-modal
      tabIndex={-1}
      style={[styles.window, !isShown && styles.hidden]}
    >
      {children}
    </View>,
    document.body,
  );
}

const styles = StyleSheet.create({
  window: {
    position: 'fixed',
    inset: 0,
    maxWidth: palette.windowWidth,
    marginHorizontal: 'auto',
    zIndex: 9999,
    outlineStyle: 'none',
  } as unknown as ViewStyle,
  hidden: { display: 'none' },
});
