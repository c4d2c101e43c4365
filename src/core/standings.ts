// Nothing calls this any more. The standings are in `componentsv2/standings`.
import { sameId, type Id } from './records/id';

/** A field of whoever holds the rank, or an empty text when nobody does. */
export function getUserByRank<Row extends { rank?: Id }, Field extends keyof Row>(
  rank: Id | undefined,
  field: Field | '',
  rows: readonly Row[] = [],
): Row[Field] | '' {
  if (!Number(rank) || !field) return '';
  const row = rows.find((one) => sameId(one.rank, rank));
  return row ? row[field] : '';
}
