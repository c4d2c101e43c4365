import { useEffect, useRef } from 'react';

import { useScreenFocus } from '../shell/NavigationService';

/** Longer than a double tap. */
const MOMENT = 600;

/**
 * For buttons that move money: whether what they say has been in sight for a moment. A press that comes
 * sooner was meant for what stood there before, such as the second half of a double tap on the last
 * screen. `unsettle` begins anew where a button has come to mean something else.
 */
export function useSettled(): [isSettled: () => boolean, unsettle: () => void] {
  const since = useRef(Infinity);
  const isFocused = useScreenFocus();
  const unsettle = () => {
    since.current = performance.now();
  };
  useEffect(() => {
    if (isFocused) since.current = performance.now();
  }, [isFocused]);
  return [() => performance.now() - since.current > MOMENT, unsettle];
}
