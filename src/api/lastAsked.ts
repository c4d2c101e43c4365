import { sameId, type Id } from '../core/records/id';
import { news } from './news';

/**
 * For answers that share a place in the store, whomever they are about: only those about the one that was
 * asked for last belong there, and none that is older than what it holds. `forget` empties the place when another
 * one is asked for, where what it holds would pass for the new one's.
 */
export function lastAsked(): (id: Id, forget?: () => void) => () => boolean {
  let latest: Id | undefined;
  const questions = news();
  return (id, forget) => {
    if (latest !== undefined && !sameId(latest, id)) forget?.();
    latest = id;
    const isNews = questions.ask();
    return () => sameId(latest, id) && isNews(id);
  };
}
