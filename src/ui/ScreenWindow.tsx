import { use, useState, type ReactNode } from 'react';

import { useScreenFocus } from '../shell/NavigationService';
import { useBackButton } from './useBackButton';
import { AsideContext, useIsAroundOpen, useOpenWindow, WindowContext } from './openWindows';
import { ScreenToast } from './ScreenToast';
import { Window } from './Window';

interface ScreenWindowProps {
  /** Without it the back button does nothing. */
  onBack?: () => void;
  children?: ReactNode;
}

/**
 * Lies over the whole app for as long as it is mounted, but only while the screen around has the focus.
 * The app's toast lies over it.
 */
export function ScreenWindow({ onBack, children }: ScreenWindowProps) {
  const isFocused = useScreenFocus();
  const isAroundOpen = useIsAroundOpen();
  const isAside = use(AsideContext);
  const window = useOpenWindow();
  useBackButton(() => {
    onBack?.();
    return true;
  });

  // A phone would show at once what a covered screen opens.
  const [isThere, setThere] = useState(isFocused && isAroundOpen);
  if (isFocused && isAroundOpen && !isThere) setThere(true);
  if (!isThere || isAside) return null;
  return (
    <Window isShown={isFocused}>
      <WindowContext value={window}>
        {children}
        <ScreenToast />
      </WindowContext>
    </Window>
  );
}
