import { onReconnect } from '../core/onReconnect';
import { app } from '../platform/app';

const waiting = new Set<() => void>();

/** Whoever waits before he tries again need not wait any longer. */
export const interruptWaits = (): void => waiting.forEach((end) => end());

app.onStateChange((state) => {
  if (state === 'active') interruptWaits();
});
onReconnect(interruptWaits);

/** Waits for the end of a pause, or until the user is back in the app or online. Answers whether it was whole. */
export async function interruptibleWait(pause: Promise<unknown>): Promise<boolean> {
  let end = () => {};
  const isBack = new Promise<false>((resolve) => (end = () => resolve(false)));
  waiting.add(end);
  const isWhole = pause.then(() => true);
  return Promise.race([isWhole, isBack]).finally(() => waiting.delete(end));
}
