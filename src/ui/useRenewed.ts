import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { askAgain } from '../core/askAgain';
import type { Id } from '../core/records/id';
import { NavigationContext, useScreenFocus } from '../shell/NavigationService';
import { useIsConnected } from './useIsConnected';

/**
 * Loads what a screen shows whenever it comes into view, whenever the key has changed, and whenever somebody
 * is led to the screen that is open already: a message has told of news there. Each of the loads that does
 * not work is tried again by itself, later each time. Without a key there is nothing to load. Answers
 * whether all of it has come: until then, what is missing is unknown, and not none.
 */
export function useRenewed(key: Id | undefined, ...loads: (() => Promise<boolean>)[]): boolean {
  const isFocused = useScreenFocus();
  // A new one with each way that leads here.
  const navigation = useContext(NavigationContext);
  const isConnected = useIsConnected();
  const [knownKey, setKnownKey] = useState<Id>();
  const load = useEffectEvent((place: number) => loads[place]!());
  const { length } = loads;

  useEffect(() => {
    if (!isFocused || !isConnected || key === undefined) return;
    const come = new Set<number>();
    const start = (_: unknown, place: number) =>
      askAgain(async (isWanted) => {
        const hasCome = await load(place);
        if (hasCome && isWanted() && come.add(place).size === length) setKnownKey(key);
        return hasCome;
      });
    const stops = Array.from({ length }, start);
    return () => stops.forEach((stop) => stop());
  }, [isFocused, isConnected, key, navigation, length]);
  return key !== undefined && knownKey === key;
}
