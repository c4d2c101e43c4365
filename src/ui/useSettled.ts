import { useEffect, useRef } from 'react';

import { useScreenFocus } from '../shell/NavigationService';

/** Longer than a double tap. */
const MOMENT = 600;

/** Longer than the time between two presses of somebody who waits for something to happen. */
const PAUSE = 2500;

/**
 * For buttons that move money: whether a press means what they say now. One that comes along with its
 * screen was meant for the last one, such as the second half of a double tap. Call `finish` where the
 * button has done its work and stands ready for more: whoever goes on pressing means what is done
 * already, until he pauses.
 */
export function useSettled(): [isMeant: () => boolean, finish: () => void] {
  const inSightSince = useRef(Infinity);
  const lastOfRun = useRef(-Infinity);
  const isFocused = useScreenFocus();
  useEffect(() => {
    if (isFocused) inSightSince.current = performance.now();
  }, [isFocused]);

  const isMeant = () => {
    const now = performance.now();
    const isInRun = now - lastOfRun.current <= PAUSE;
    if (isInRun) lastOfRun.current = now;
    return !isInRun && now - inSightSince.current > MOMENT;
  };
  const finish = () => {
    lastOfRun.current = performance.now();
  };
  return [isMeant, finish];
}
