import { backoffDelay } from './backoffDelay';
import { onReconnect } from './onReconnect';

interface Rhythm {
  /** The longest pause after one failure, in milliseconds. */
  first?: number;
  /** Asks on when it has come, so many milliseconds after each answer. */
  every?: number;
  /** Somebody else has just asked, so that the first question can wait. */
  delayFirst?: boolean;
}

/**
 * Asks until it has come, which is true, or until the answered function is called: after each failure again,
 * later each time, and at once when a lost connection is back. `isWanted` tells whether the answer still is.
 */
export function retryWithBackoff(
  ask: (isWanted: () => boolean) => Promise<boolean>,
  { first = 10_000, every = 0, delayFirst = false }: Rhythm = {},
): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isOver = false;
  let failures = delayFirst ? 1 : 0;
  const wait = (pause: number) => {
    if (!isOver) timer = setTimeout(() => void tryOnce(), pause);
  };
  const tryOnce = async () => {
    timer = undefined;
    let hasCome = false;
    try {
      hasCome = await ask(() => !isOver);
    } catch {
      // Nobody has answered.
    }
    failures = hasCome ? 0 : failures + 1;
    if (!hasCome) wait(Math.max(every, backoffDelay(failures, first)));
    else if (every) wait(every);
    else stop();
  };
  const forgetLine = onReconnect(() => {
    if (!timer || !failures) return;
    clearTimeout(timer);
    void tryOnce();
  });
  const stop = () => {
    isOver = true;
    clearTimeout(timer);
    forgetLine();
  };
  if (delayFirst) wait(every || backoffDelay(failures, first));
  else void tryOnce();
  return stop;
}
