import { useContext } from 'react';

import { ModalContext } from '../overlays/openModals';
import { noInsets, useInsets } from './useInsets';

/**
 * The space that the system bars cover of the surrounding modal, or zero outside modals, since
 * screens already end at the bars.
 */
export function useModalInsets() {
  const insets = useInsets();
  return useContext(ModalContext) === 0 ? noInsets : insets;
}
