// No screen uses this file. It finds a field of the user with a given rank. The standings are in
// `componentsv2/standings`.
import { sameId, type Id } from '../records/id';

/** Returns an empty string if no row has this rank. */
export function getUserByRank<Row extends { rank?: Id }, Field extends keyof Row>(
  rank: Id | undefined,
  field: Field | '',
  rows: readonly Row[] = [],
): Row[Field] | '' {
  if (!Number(rank) || !field) return '';
  const row = rows.find((one) => sameId(one.rank, rank));
  return row ? row[field] : '';
}
