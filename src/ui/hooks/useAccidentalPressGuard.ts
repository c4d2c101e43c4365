import { useEffect, useRef } from 'react';

import { useIsFocused } from '../../shell/NavigationService';
import { DOUBLE_TAP_WINDOW, tapRunStartedAt } from './tapRun';

/** In ms. A series of taps that started on the previous screen is ignored for this long. */
const MAX_TAP_SERIES = 3000;

/** In ms. Longer than the time between two taps of an impatient user. */
const REPEAT_WINDOW = 2500;

/**
 * For buttons that move money: `isIntended` is false for taps that were meant for the previous
 * screen or the previous payment, such as the second half of a double tap. Call `ignoreFurtherTaps`
 * when the button has done its work and is enabled again: it ignores taps until the user pauses.
 */
export function useAccidentalPressGuard(): [
  isIntended: () => boolean,
  ignoreFurtherTaps: () => void,
] {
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
  const ignoreFurtherTaps = () => {
    lastRepeatAt.current = performance.now();
  };
  return [isIntended, ignoreFurtherTaps];
}
