import { onReconnect } from '../../core/async/onReconnect';
import { app } from '../../platform/app';

const endWaits = new Set<() => void>();

/** Ends all waits, so that the next attempts start immediately. */
export const interruptWaits = (): void => endWaits.forEach((endWait) => endWait());

app.onStateChange((state) => {
  if (state === 'active') interruptWaits();
});
onReconnect(interruptWaits);

/**
 * Waits for `pause`, or until the user returns to the app or the phone is online again. Returns
 * true if the pause is over.
 */
export async function interruptibleWait(pause: Promise<unknown>): Promise<boolean> {
  let endWait = () => {};
  const isInterrupted = new Promise<false>((resolve) => (endWait = () => resolve(false)));
  endWaits.add(endWait);
  const isComplete = pause.then(() => true);
  return Promise.race([isComplete, isInterrupted]).finally(() => endWaits.delete(endWait));
}
