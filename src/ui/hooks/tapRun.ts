import type { GestureResponderEvent } from 'react-native';

/** Between two taps of a series. In ms and points. */
const MAX_PAUSE = 1500;
const MAX_DISTANCE = 40;

let series = { x: -Infinity, y: -Infinity, since: -Infinity, last: -Infinity };

/**
 * Called by the app's root view at the start of every touch. Returns false, so that it claims none.
 */
export function trackTaps({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent): false {
  const now = performance.now();
  const isContinued =
    now - series.last <= MAX_PAUSE && Math.hypot(x - series.x, y - series.y) <= MAX_DISTANCE;
  series = { x, y, since: isContinued ? series.since : now, last: now };
  return false;
}

/**
 * In ms. A second tap within this time belongs to a double tap, and is not meant for content that
 * has appeared since. Longer than a usual double tap.
 */
export const DOUBLE_TAP_WINDOW = 600;

/** When the current series of taps on one spot started, by `performance.now()`. */
export const tapRunStartedAt = (): number => series.since;
