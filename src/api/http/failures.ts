let count = 0;
const watchers = new Set<() => void>();

/** How many requests have come to nothing since the app was started. */
export const failureCount = (): number => count;

export function watchFailures(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

export function noteFailure(): void {
  count += 1;
  watchers.forEach((watcher) => watcher());
}
