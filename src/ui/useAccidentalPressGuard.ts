import { useEffect, useRef } from 'react';

import { useIsFocused } from '../shell/NavigationService';
import { DOUBLE_TAP_WINDOW, tapRunStartedAt } from './tapRun';

/** For so long, taps on one spot are meant for what stood there when they began. */
const MAX_TAP_SERIES = 3000;

/** Longer than the time between two presses of somebody who waits for something to happen. */
const REPEAT_WINDOW = 2500;

/**
 * For buttons that move money: whether a press means what they say now. One that comes along with its
 * screen was meant for the last one, such as the second half of a double tap or the next tap on the
 * same spot. Call `finish` where the button has done its work and stands ready for more: whoever goes
 * on pressing means what is done already, until he pauses.
 */
export function useAccidentalPressGuard(): [isIntended: () => boolean, finish: () => void] {
  const focusedAt = useRef(Infinity);
  const lastRepeatAt = useRef(-Infinity);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) focusedAt.current = performance.now();
  }, [isFocused]);

  const isIntended = () => {
    const now = performance.now();
    const isRepeat = now - lastRepeatAt.current <= REPEAT_WINDOW;
    if (isRepeat) lastRepeatAt.current = now;
    const seriesStart = tapRunStartedAt();
    const isMeantForPreviousScreen =
      seriesStart < focusedAt.current && now - seriesStart < MAX_TAP_SERIES;
    return !isRepeat && !isMeantForPreviousScreen && now - focusedAt.current > DOUBLE_TAP_WINDOW;
  };
  const finish = () => {
    lastRepeatAt.current = performance.now();
  };
  return [isIntended, finish];
}
