import { sameId, type Id } from '../core/records/id';

/**
 * For answers that share a place in the store, whomever they are about: only the one that was asked for
 * last belongs there, in whatever order they come. `forget` empties the place when another one is asked for,
 * where what it holds would pass for the new one's.
 */
export function lastAsked(): (id: Id, forget?: () => void) => () => boolean {
  let latest: Id | undefined;
  return (id, forget) => {
    if (latest !== undefined && !sameId(latest, id)) forget?.();
    latest = id;
    return () => sameId(latest, id);
  };
}
