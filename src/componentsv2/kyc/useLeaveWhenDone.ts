import { useEffect, useEffectEvent, useState } from 'react';

import { useScreenFocus } from '../../shell/NavigationService';

/**
 * For a screen whose work ends with an answer: returns what to call then. The screen is left at once or,
 * where something covers it, when the user comes back to it.
 */
export function useLeaveWhenDone(leave: () => void): () => void {
  const [isDone, setDone] = useState(false);
  const isFocused = useScreenFocus();
  const go = useEffectEvent(leave);
  useEffect(() => {
    if (isDone && isFocused) go();
  }, [isDone, isFocused]);
  return () => setDone(true);
}
