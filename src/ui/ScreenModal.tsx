import { use, useState, type ReactNode } from 'react';

import { useIsFocused } from '../shell/NavigationService';
import { useBackButton } from './useBackButton';
import {
  ModalContext,
  OffscreenContext,
  useIsParentModalOpen,
  useRegisterModal,
} from './openModals';
import { ScreenToast } from './ScreenToast';
import { PlatformModal } from './PlatformModal';

interface ScreenModalProps {
  /** Without it the back button does nothing. */
  onBack?: () => void;
  children?: ReactNode;
}

/**
 * Lies over the whole app for as long as it is mounted, but only while the screen around has the focus.
 * The app's toast lies over it.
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

  // A phone would show at once what a covered screen opens.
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
