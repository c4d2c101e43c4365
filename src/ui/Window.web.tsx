import { useEffect } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { pressBack } from './useBackButton';
import type { WindowProps } from './windowProps';

let shown = 0;

function handleKey({ key, repeat, defaultPrevented }: KeyboardEvent): void {
  // An alert over the window takes the key for itself.
  if (key === 'Escape' && !repeat && !defaultPrevented) pressBack();
}

/** Keys reach nothing behind a window. */
function count(change: 1 | -1): void {
  shown += change;
  document.getElementById('root')?.toggleAttribute('inert', shown > 0);
  if (shown > 0) document.addEventListener('keydown', handleKey);
  else document.removeEventListener('keydown', handleKey);
}

export function Window({ isShown, children }: WindowProps) {
  useEffect(() => {
    if (!isShown) return;
    count(1);
    return () => count(-1);
  }, [isShown]);

  return createPortal(
    <View role="dialog" aria-modal style={[styles.window, !isShown && styles.hidden]}>
      {children}
    </View>,
    document.body,
  );
}

const styles = StyleSheet.create({
  window: { position: 'fixed', inset: 0, zIndex: 9999 } as unknown as ViewStyle,
  hidden: { display: 'none' },
});
