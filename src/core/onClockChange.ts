import { app } from '../platform/app';

/** By so many milliseconds two clocks may differ that count as one. */
const SPARE = 5000;

const LOOKS_EVERY = 1000;

/**
 * Answers what tells whether the phone's clock has been set since. It is held against one that nobody can
 * set, and that rests while the phone sleeps: a long sleep counts as well.
 */
export function trackClockChange(): () => boolean {
  const lead = () => Date.now() - performance.now();
  const before = lead();
  return () => Math.abs(lead() - before) > SPARE;
}

/** Calls back whenever the clock has been set, as soon as somebody looks at the app. */
export function onClockChange(listener: () => void): () => void {
  let isSet = trackClockChange();
  const look = () => {
    if (app.state() !== 'active' || !isSet()) return;
    isSet = trackClockChange();
    listener();
  };
  const timer = setInterval(look, LOOKS_EVERY);
  const stop = app.onStateChange(look);
  return () => {
    clearInterval(timer);
    stop();
  };
}
