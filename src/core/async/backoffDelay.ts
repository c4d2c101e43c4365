const MAX_DELAY = 60_000;

/**
 * Returns how long to wait before the next attempt, in ms. The delay doubles with each failure, up
 * to a minute. It is random by up to half, so that not all phones return at the same moment after
 * an outage.
 */
export function backoffDelay(failures: number, initialDelay: number): number {
  const delay = Math.min(initialDelay * 2 ** (failures - 1), MAX_DELAY);
  return delay * (0.5 + Math.random() / 2);
}
