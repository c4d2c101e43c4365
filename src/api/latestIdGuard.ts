import { sameId, type Id } from '../core/records/id';
import { createStaleGuard } from './staleGuard';

/**
 * For answers that share a place in the store, whomever they are about: only those about the one that was
 * asked for last belong there, and none that is older than what it holds. `forget` empties the place when another
 * one is asked for, where what it holds would pass for the new one's.
 */
export function createLatestIdGuard(): (id: Id, clear?: () => void) => () => boolean {
  let latest: Id | undefined;
  const staleGuard = createStaleGuard();
  return (id, clear) => {
    if (latest !== undefined && !sameId(latest, id)) clear?.();
    latest = id;
    const isFresh = staleGuard.begin();
    return () => sameId(latest, id) && isFresh(id);
  };
}
