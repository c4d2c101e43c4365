import { useState, type ReactNode } from 'react';

import { useScreenFocus } from '../shell/NavigationService';
import { useBackButton } from './useBackButton';
import { Window } from './Window';

interface ScreenWindowProps {
  /** Without it the back button does nothing. */
  onBack?: () => void;
  children?: ReactNode;
}

/** Lies over the whole app for as long as it is mounted, but only while the screen around has the focus. */
export function ScreenWindow({ onBack, children }: ScreenWindowProps) {
  const isFocused = useScreenFocus();
  useBackButton(() => {
    onBack?.();
    return true;
  });

  // A phone would show at once what a covered screen opens.
  const [isThere, setThere] = useState(isFocused);
  if (isFocused && !isThere) setThere(true);
  if (!isThere) return null;
  return <Window isShown={isFocused}>{children}</Window>;
}
