import { pauseUntilConnected } from './pause';

/** How long the user is given to read of a payment. */
const TOAST_DURATION = 4000;

/** From when on the next payment can be told: its toast takes the place of the last one. */
let nextToastAt = 0;

/** For what has ended while nobody waited for it: several ends may be found at once, such as at the start. */
export async function waitForToastTurn(): Promise<void> {
  const now = Date.now();
  // The phone's clock was set back: nobody has so many payments to hear of.
  if (nextToastAt - now > 60_000) nextToastAt = 0;
  const delay = nextToastAt - now;
  nextToastAt = Math.max(now, nextToastAt) + TOAST_DURATION;
  if (delay > 0) await pauseUntilConnected(delay);
}
