import { useContext, useEffect, useEffectEvent, useState } from 'react';

import type { Id } from '../core/records/id';
import { retryWithBackoff } from '../core/retryWithBackoff';
import { NavigationContext, useIsFocused } from '../shell/NavigationService';
import { useIsConnected } from './useIsConnected';

/**
 * Loads what a screen shows whenever it comes into view, whenever the key has changed, and whenever somebody
 * is led to the screen that is open already: a message has told of news there. Each of the loads that does
 * not work is tried again by itself, later each time. Without a key there is nothing to load. Answers
 * whether all of it has come: until then, what is missing is unknown, and not none. False tells that a try
 * has failed, nothing that the first ones are under way.
 */
export function useRefreshOnFocus(
  key: Id | undefined,
  ...loads: (() => Promise<boolean>)[]
): boolean | undefined {
  const isFocused = useIsFocused();
  // A new one with each way that leads here.
  const navigation = useContext(NavigationContext);
  const isConnected = useIsConnected();
  const [outcome, setOutcome] = useState<{ of: Id; isWhole: boolean }>();
  const load = useEffectEvent((place: number) => loads[place]!());
  const { length } = loads;

  useEffect(() => {
    if (!isFocused || !isConnected || key === undefined) return;
    const come = new Set<number>();
    const start = (_: unknown, place: number) =>
      retryWithBackoff(async (isWanted) => {
        const hasCome = await load(place);
        if (!isWanted()) return hasCome;
        if (!hasCome) setOutcome((last) => (last?.of === key ? last : { of: key, isWhole: false }));
        else if (come.add(place).size === length) setOutcome({ of: key, isWhole: true });
        return hasCome;
      });
    const stops = Array.from({ length }, start);
    return () => stops.forEach((stop) => stop());
  }, [isFocused, isConnected, key, navigation, length]);
  return key !== undefined && outcome?.of === key ? outcome.isWhole : undefined;
}
