import { useContext } from 'react';

import { ModalContext } from './openModals';
import { noInsets, useInsets } from './useInsets';

/** What the system's bars cover of what lies around: something of a window, but nothing of a screen. */
export function useModalInsets() {
  const insets = useInsets();
  return useContext(ModalContext) === 0 ? noInsets : insets;
}
