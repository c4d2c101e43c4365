const MAX_DELAY = 60_000;

/**
 * For how many milliseconds somebody waits before he asks again, after so many failures in a row: twice as
 * long each time, up to a minute. Phones that failed together do not ask again together, so that a server
 * that comes back is not met by all of them at once.
 */
export function backoffDelay(failures: number, initialDelay: number): number {
  const delay = Math.min(initialDelay * 2 ** (failures - 1), MAX_DELAY);
  return delay * (0.5 + Math.random() / 2);
}
