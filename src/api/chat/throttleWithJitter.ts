/** Between these two numbers of milliseconds lies the pause that follows each start. */
const DELAY_RANGE = [5000, 15_000] as const;

/**
 * For what a busy room would have all phones do at each of its messages: the first call of a while starts
 * the work at once, and those that follow start it once together, each phone at a moment of its own.
 */
export function throttleWithJitter(callback: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isCallPending = false;
  const start = () => {
    isCallPending = false;
    const [min, max] = DELAY_RANGE;
    timer = setTimeout(
      () => {
        timer = undefined;
        if (isCallPending) start();
      },
      min + (max - min) * Math.random(),
    );
    callback();
  };
  return {
    call: () => {
      isCallPending = true;
      if (!timer) start();
    },
    /** What was due is not done any more, and the next call starts at once. */
    stop: () => {
      clearTimeout(timer);
      timer = undefined;
      isCallPending = false;
    },
  };
}
