import { sameId, type Id } from '../../core/records/id';
import { createStaleGuard } from './staleGuard';

/**
 * Creates a guard for responses about different ids that share one place in the Redux store. Call
 * it with the id before each request. It returns a function that is true if the response belongs to
 * the latest id and is newer than the stored one. `clear` empties the place if the id changes.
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
