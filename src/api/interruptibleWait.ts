import { onReconnect } from '../core/onReconnect';
import { app } from '../platform/app';

const endWaits = new Set<() => void>();

/** Whoever waits before he tries again need not wait any longer. */
export const interruptWaits = (): void => endWaits.forEach((endWait) => endWait());

app.onStateChange((state) => {
  if (state === 'active') interruptWaits();
});
onReconnect(interruptWaits);

/** Waits for the end of a pause, or until the user is back in the app or online. Answers whether it was whole. */
export async function interruptibleWait(pause: Promise<unknown>): Promise<boolean> {
  let endWait = () => {};
  const isInterrupted = new Promise<false>((resolve) => (endWait = () => resolve(false)));
  endWaits.add(endWait);
  const isComplete = pause.then(() => true);
  return Promise.race([isComplete, isInterrupted]).finally(() => endWaits.delete(endWait));
}
