import { use, useState, type ReactNode } from 'react';

import { useIsFocused } from '../../shell/NavigationService';
import { useBackButton } from '../hooks/useBackButton';
import {
  ModalContext,
  OffscreenContext,
  useIsParentModalOpen,
  useRegisterModal,
} from './openModals';
import { PlatformModal } from './PlatformModal';
import { ScreenToast } from './ScreenToast';

interface ScreenModalProps {
  /** Without it, the back button does nothing. */
  onBack?: () => void;
  children?: ReactNode;
}

/**
 * Covers the whole app while it is mounted and its screen has the focus. Toasts appear above it.
 */
export function ScreenModal({ onBack, children }: ScreenModalProps) {
  const isFocused = useIsFocused();
  const isParentOpen = useIsParentModalOpen();
  const isOffscreen = use(OffscreenContext);
  const modalId = useRegisterModal();
  useBackButton(() => {
    onBack?.();
    return true;
  });

  // Waits until the screen has the focus: a phone would show the modal of a covered screen
  // immediately.
  const [hasOpened, setHasOpened] = useState(isFocused && isParentOpen);
  if (isFocused && isParentOpen && !hasOpened) setHasOpened(true);
  if (!hasOpened || isOffscreen) return null;
  return (
    <PlatformModal isShown={isFocused}>
      <ModalContext value={modalId}>
        {children}
        <ScreenToast />
      </ModalContext>
    </PlatformModal>
  );
}
