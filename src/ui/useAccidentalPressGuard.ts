import { useEffect, useRef } from 'react';

import { useIsFocused } from '../shell/NavigationService';
import { DOUBLE_TAP_WINDOW, tapRunStartedAt } from './tapRun';

/** For so long, taps on one spot are meant for what stood there when they began. */
const IMPATIENCE = 3000;

/** Longer than the time between two presses of somebody who waits for something to happen. */
const PAUSE = 2500;

/**
 * For buttons that move money: whether a press means what they say now. One that comes along with its
 * screen was meant for the last one, such as the second half of a double tap or the next tap on the
 * same spot. Call `finish` where the button has done its work and stands ready for more: whoever goes
 * on pressing means what is done already, until he pauses.
 */
export function useAccidentalPressGuard(): [isIntended: () => boolean, finish: () => void] {
  const inSightSince = useRef(Infinity);
  const lastOfRun = useRef(-Infinity);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) inSightSince.current = performance.now();
  }, [isFocused]);

  const isIntended = () => {
    const now = performance.now();
    const isInRun = now - lastOfRun.current <= PAUSE;
    if (isInRun) lastOfRun.current = now;
    const began = tapRunStartedAt();
    const isLeftOver = began < inSightSince.current && now - began < IMPATIENCE;
    return !isInRun && !isLeftOver && now - inSightSince.current > DOUBLE_TAP_WINDOW;
  };
  const finish = () => {
    lastOfRun.current = performance.now();
  };
  return [isIntended, finish];
}
