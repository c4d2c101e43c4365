/**
 * Looks at leagues that can be joined. Their answers may come late and out of order, and one from before
 * an entry would tell the next squad a wrong price.
 */
import type { League } from '../core/records/league';

let latest = 0;
/** For each league the look that told what is known of it. */
const known = new Map<string, number>();

export const beginLook = (): number => ++latest;

/** Whether this is newer than what is known of the league. An entry is newer than every look before it. */
export function isNews({ id }: League, look = beginLook()): boolean {
  const league = String(id);
  if (look < (known.get(league) ?? 0)) return false;
  known.set(league, look);
  return true;
}
