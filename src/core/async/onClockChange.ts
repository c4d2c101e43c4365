import { app } from '../../platform/app';

/** In ms. */
const TOLERANCE = 5000;

const CHECK_INTERVAL = 1000;

/**
 * Returns a function that is true if the phone's clock has been changed since. It compares the
 * clock with `performance.now()`, which the user cannot change. That one pauses while the phone is
 * asleep, so the function is also true after a long sleep.
 */
export function trackClockChange(): () => boolean {
  const getClockDifference = () => Date.now() - performance.now();
  const initialDifference = getClockDifference();
  return () => Math.abs(getClockDifference() - initialDifference) > TOLERANCE;
}

/** Calls the listener after a clock change, as soon as the app is in the foreground. */
export function onClockChange(listener: () => void): () => void {
  let hasChanged = trackClockChange();
  const check = () => {
    if (app.getState() !== 'active' || !hasChanged()) return;
    hasChanged = trackClockChange();
    listener();
  };
  const timer = setInterval(check, CHECK_INTERVAL);
  const unsubscribe = app.onStateChange(check);
  return () => {
    clearInterval(timer);
    unsubscribe();
  };
}
