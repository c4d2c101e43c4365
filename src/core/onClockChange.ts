import { app } from '../platform/app';

/** By so many milliseconds two clocks may differ that count as one. */
const TOLERANCE = 5000;

const CHECK_INTERVAL = 1000;

/**
 * Answers what tells whether the phone's clock has been set since. It is held against one that nobody can
 * set, and that rests while the phone sleeps: a long sleep counts as well.
 */
export function trackClockChange(): () => boolean {
  const getClockDifference = () => Date.now() - performance.now();
  const initialDifference = getClockDifference();
  return () => Math.abs(getClockDifference() - initialDifference) > TOLERANCE;
}

/** Calls back whenever the clock has been set, as soon as somebody looks at the app. */
export function onClockChange(listener: () => void): () => void {
  let hasChanged = trackClockChange();
  const check = () => {
    if (app.state() !== 'active' || !hasChanged()) return;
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
