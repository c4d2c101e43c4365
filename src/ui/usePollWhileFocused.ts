import { useEffect, useEffectEvent } from 'react';

import type { Id } from '../core/records/id';
import { retryWithBackoff } from '../core/retryWithBackoff';
import { useIsFocused } from '../shell/NavigationService';
import { useIsConnected } from './useIsConnected';
import { useRefreshOnFocus } from './useRefreshOnFocus';

/** So many milliseconds after each answer, the others are asked about again. */
const PAUSE = 30_000;

/**
 * `useRefreshOnFocus` for what other people change while the screen is in view: it goes on asking every half minute.
 * Answers as well how to ask at once, when a tab of the screen is tapped or somebody writes in its room.
 */
export function usePollWhileFocused(
  key: Id | undefined,
  ...loads: (() => Promise<boolean>)[]
): [isKnown: boolean | undefined, ask: () => Promise<boolean>] {
  const isKnown = useRefreshOnFocus(key, ...loads);
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  const ask = async () => (await Promise.all(loads.map((load) => load()))).every(Boolean);
  const follow = useEffectEvent(ask);

  const isFollowed = key !== undefined && isFocused && isConnected;
  useEffect(() => {
    if (isFollowed) return retryWithBackoff(follow, { every: PAUSE, delayFirst: true });
  }, [isFollowed]);
  return [isKnown, ask];
}
