import { useCallback, useInsertionEffect, useRef } from 'react';

/**
 * One function for as long as the component lives, which calls the latest of those given. For what is
 * handed down to rows that are drawn only when something of theirs has changed.
 */
export function useStableCallback<Args extends unknown[], Result>(
  callback: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args) => latest.current(...args), []);
}
