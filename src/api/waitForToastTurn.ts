import { pauseUntilConnected } from './http/pause';

/** In ms. How long each toast about a payment stays. */
const TOAST_DURATION = 4000;

/** When the next toast may replace the last one. */
let nextToastAt = 0;

/**
 * Waits until the last toast about a payment has been visible long enough. Several results may
 * arrive together, for example at the start.
 */
export async function waitForToastTurn(): Promise<void> {
  const now = Date.now();
  // The phone's clock was set back: the wait is never that long.
  if (nextToastAt - now > 60_000) nextToastAt = 0;
  const delay = nextToastAt - now;
  nextToastAt = Math.max(now, nextToastAt) + TOAST_DURATION;
  if (delay > 0) await pauseUntilConnected(delay);
}
