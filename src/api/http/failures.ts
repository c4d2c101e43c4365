let count = 0;
const listeners = new Set<() => void>();

/** Returns the number of failed requests since the app was started. */
export const getFailureCount = (): number => count;

export function subscribeToFailures(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function countFailure(): void {
  count += 1;
  listeners.forEach((listener) => listener());
}
