import { useEffect, type ReactNode } from 'react';
import { Modal } from 'react-native';

import { backButton } from '../platform/backButton';

interface FullScreenModalProps {
  /** The screen beneath shines through. */
  transparent?: boolean;
  children?: ReactNode;
}

/** Covers the whole screen for as long as it is mounted. The back button neither closes it nor passes it. */
export function FullScreenModal({ transparent, children }: FullScreenModalProps) {
  useEffect(() => {
    // On a phone the modal gets the presses anyway; in a browser the screen beneath would. Screens
    // take the button while they mount, and who asks last comes first: so this waits for them.
    let release: (() => void) | undefined;
    const timer = setTimeout(() => {
      release = backButton.subscribe(() => true);
    });
    return () => {
      clearTimeout(timer);
      release?.();
    };
  }, []);

  return (
    <Modal transparent={transparent} statusBarTranslucent navigationBarTranslucent>
      {children}
    </Modal>
  );
}
