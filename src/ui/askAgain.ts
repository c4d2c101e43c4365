import { growingPause } from '../core/growingPause';

const FIRST_PAUSE = 10_000;

interface Rhythm {
  /** Asks on when it has come, so many milliseconds after each answer. */
  every?: number;
  /** Somebody else has just asked, so that the first question can wait. */
  isAsked?: boolean;
}

/**
 * Asks until it has come, or until the answered function is called: after each failure, which is false or an
 * error, again, and later each time.
 */
export function askAgain(
  ask: () => Promise<unknown>,
  { every = 0, isAsked = false }: Rhythm = {},
): () => void {
  let timer: ReturnType<typeof setTimeout>;
  let isOver = false;
  let failures = isAsked ? 1 : 0;
  const wait = (pause: number) => {
    if (!isOver) timer = setTimeout(() => void tryOnce(), pause);
  };
  const tryOnce = async () => {
    const hasCome = (await ask().catch(() => false)) !== false;
    failures = hasCome ? 0 : failures + 1;
    if (!hasCome) wait(Math.max(every, growingPause(failures, FIRST_PAUSE)));
    else if (every) wait(every);
  };
  if (isAsked) wait(every || growingPause(failures, FIRST_PAUSE));
  else void tryOnce();
  return () => {
    isOver = true;
    clearTimeout(timer);
  };
}
