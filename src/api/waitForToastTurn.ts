import { pauseUntilConnected } from './pause';

/** How long the user is given to read of a payment. */
const TOAST = 4000;

/** From when on the next payment can be told: its toast takes the place of the last one. */
let nextToast = 0;

/** For what has ended while nobody waited for it: several ends may be found at once, such as at the start. */
export async function waitForToastTurn(): Promise<void> {
  const now = Date.now();
  // The phone's clock was set back: nobody has so many payments to hear of.
  if (nextToast - now > 60_000) nextToast = 0;
  const pause = nextToast - now;
  nextToast = Math.max(now, nextToast) + TOAST;
  if (pause > 0) await pauseUntilConnected(pause);
}
