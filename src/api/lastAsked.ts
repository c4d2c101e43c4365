import { sameId, type Id } from '../core/records/id';

/**
 * For answers that share a place in the store, whomever they are about: only the one that was asked for
 * last belongs there, in whatever order they come.
 */
export function lastAsked(): (id: Id) => () => boolean {
  let latest: Id | undefined;
  return (id) => {
    latest = id;
    return () => sameId(latest, id);
  };
}
