/** In ms. A random delay between these two follows each call. */
const DELAY_RANGE = [5000, 15_000] as const;

/**
 * Calls the function immediately, and then at most once per delay. The delay is random so that the
 * phones in a busy room do not send their requests at the same moment.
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
    /** Drops a pending call. The next one runs immediately. */
    stop: () => {
      clearTimeout(timer);
      timer = undefined;
      isCallPending = false;
    },
  };
}
