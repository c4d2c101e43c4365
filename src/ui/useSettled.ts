import { useEffect, useRef } from 'react';

import { useScreenFocus } from '../shell/NavigationService';
import { SECOND_TAP, tappingSince } from './thumb';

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
    const began = tappingSince();
    const isLeftOver = began < inSightSince.current && now - began < IMPATIENCE;
    return !isInRun && !isLeftOver && now - inSightSince.current > SECOND_TAP;
  };
  const finish = () => {
    lastOfRun.current = performance.now();
  };
  return [isMeant, finish];
}
