import type { GestureResponderEvent } from 'react-native';

/** Between two taps of one run, in milliseconds, and points. */
const MAX_PAUSE = 1500;
const MAX_DISTANCE = 40;

let series = { x: -Infinity, y: -Infinity, since: -Infinity, last: -Infinity };

/** For the app's root, which sees every touch begin. It takes none of them. */
export function trackTaps({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent): false {
  const now = performance.now();
  const isContinued =
    now - series.last <= MAX_PAUSE && Math.hypot(x - series.x, y - series.y) <= MAX_DISTANCE;
  series = { x, y, since: isContinued ? series.since : now, last: now };
  return false;
}

/**
 * For so many milliseconds a second tap belongs to the first one, and is not meant for what has come under
 * the thumb since. Longer than a double tap.
 */
export const DOUBLE_TAP_WINDOW = 600;

/** Since when the thumb taps on one spot without a pause. */
export const tapRunStartedAt = (): number => series.since;
