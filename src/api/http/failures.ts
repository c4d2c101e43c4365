let count = 0;
const watchers = new Set<() => void>();

/** How many requests have come to nothing since the app was started. */
export const failureCount = (): number => count;

export function subscribeToFailures(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

export function countFailure(): void {
  count += 1;
  watchers.forEach((watcher) => watcher());
}
