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

interface ScreenWindowProps {
  /** Without it the back button does nothing. */
  onBack?: () => void;
  children?: ReactNode;
}

/**
 * Lies over the whole app for as long as it is mounted, but only while the screen around has the focus.
 * The app's toast lies over it.
 */
export function ScreenModal({ onBack, children }: ScreenWindowProps) {
  const isFocused = useIsFocused();
  const isAroundOpen = useIsParentModalOpen();
  const isAside = use(OffscreenContext);
  const window = useRegisterModal();
  useBackButton(() => {
    onBack?.();
    return true;
  });

  // A phone would show at once what a covered screen opens.
  const [isThere, setThere] = useState(isFocused && isAroundOpen);
  if (isFocused && isAroundOpen && !isThere) setThere(true);
  if (!isThere || isAside) return null;
  return (
    <PlatformModal isShown={isFocused}>
      <ModalContext value={window}>
        {children}
        <ScreenToast />
      </ModalContext>
    </PlatformModal>
  );
}
