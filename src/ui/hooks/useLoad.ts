import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { retryWithBackoff } from '../../core/async/retryWithBackoff';
import { NavigationContext, useIsFocused } from '../../shell/NavigationService';
import { useIsConnected } from './useIsConnected';

/** In ms. The usual `refetchInterval` for data that other users change. */
export const POLL_INTERVAL = 30_000;

/** Returns false or undefined if the request has failed. */
type Load<Data> = () => Promise<Data | false | undefined>;

interface LoadOptions {
  /** False while there is nothing to load. */
  enabled?: boolean;
  /** Ids and filters. A change discards the result and loads again. */
  deps?: readonly (string | number | boolean | null | undefined)[];
  /** False: loads only once for the same `deps`. */
  refetchOnFocus?: boolean;
  /** In ms, from each response to the next request. */
  refetchInterval?: number;
}

interface LoadState<Data> {
  /** The last result of `load`, also after later failures. True for action creators. */
  data?: Data;
  /** True until the first response, and again after a change of `deps`. */
  isLoading: boolean;
  /** True if a request has failed and the data is not loaded yet. The request is being repeated. */
  isError: boolean;
  /** Returns true if all requests succeed. */
  refetch: () => Promise<boolean>;
}

interface Progress {
  key: string;
  /** By the index of the load. */
  results: Readonly<Record<number, unknown>>;
  hasFailed: boolean;
}

/**
 * Loads data each time the screen gets focus, and when the user is led to the screen while it is
 * open. Repeats failed requests. The options and results have the names of React Query, but there
 * is no cache: action creators keep their data in the Redux store.
 */
export function useLoad<Data>(load: Load<Data>, options?: LoadOptions): LoadState<Data>;
export function useLoad(loads: readonly Load<true>[], options?: LoadOptions): LoadState<true>;
export function useLoad(
  load: Load<unknown> | readonly Load<true>[],
  { enabled = true, deps = [], refetchOnFocus = true, refetchInterval = 0 }: LoadOptions = {},
): LoadState<unknown> {
  const isFocused = useIsFocused();
  // A new object each time the user is led to the screen.
  const navigation = useContext(NavigationContext);
  const isConnected = useIsConnected();

  const key = deps.join();
  const [progress, setProgress] = useState<Progress>({ key, results: {}, hasFailed: false });
  if (progress.key !== key) setProgress({ key, results: {}, hasFailed: false });
  const { results, hasFailed } = progress;

  const loads = typeof load === 'function' ? [load] : load;
  const { length } = loads;
  const isLoaded = loads.every((_, index) => index in results);

  const request = async (index: number, isWanted = () => true): Promise<boolean> => {
    let result: unknown;
    try {
      result = await loads[index]!();
    } catch (fault) {
      // Counts as a failure.
      if (process.env.NODE_ENV === 'development') console.warn(fault);
    }
    const isSuccess = result !== false && result !== undefined;
    if (!isWanted()) return isSuccess;
    setProgress((current) => {
      if (current.key !== key) return current;
      if (!isSuccess) return current.hasFailed ? current : { ...current, hasFailed: true };
      if (current.results[index] === result) return current;
      return { ...current, results: { ...current.results, [index]: result } };
    });
    return isSuccess;
  };
  const requestLatest = useEffectEvent(request);

  const isActive = enabled && isFocused && isConnected && (refetchOnFocus || !isLoaded);
  useEffect(() => {
    if (!isActive) return;
    const stops = Array.from({ length }, (_, index) =>
      retryWithBackoff((isWanted) => requestLatest(index, isWanted), { every: refetchInterval }),
    );
    return () => stops.forEach((stop) => stop());
  }, [isActive, key, navigation, length, refetchInterval]);

  return {
    data: isLoaded ? (typeof load === 'function' ? results[0] : true) : undefined,
    isLoading: enabled && !isLoaded && !hasFailed,
    isError: !isLoaded && hasFailed,
    refetch: async () =>
      (await Promise.all(loads.map((_, index) => request(index)))).every(Boolean),
  };
}
