/** Between these two numbers of milliseconds lies the pause that follows each start. */
const PAUSE = [5000, 15_000] as const;

/**
 * For what a busy room would have all phones do at each of its messages: the first call of a while starts
 * the work at once, and those that follow start it once together, each phone at a moment of its own.
 */
export function throttleWithJitter(work: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isDue = false;
  const start = () => {
    isDue = false;
    const [shortest, longest] = PAUSE;
    timer = setTimeout(
      () => {
        timer = undefined;
        if (isDue) start();
      },
      shortest + (longest - shortest) * Math.random(),
    );
    work();
  };
  return {
    call: () => {
      isDue = true;
      if (!timer) start();
    },
    /** What was due is not done any more, and the next call starts at once. */
    stop: () => {
      clearTimeout(timer);
      timer = undefined;
      isDue = false;
    },
  };
}
