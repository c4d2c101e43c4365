import type { Id } from '../../../core/records/id';

/** Somebody who can be ticked, unless he is `isDisabled`. */
export interface Candidate {
  id: Id;
  name?: string;
  photo?: string;
  level?: number;
  isDisabled?: boolean;
}

/** Who is ticked, and whether everybody is. */
export interface Choices {
  ids: readonly Id[];
  isAll: boolean;
}

export const nobody: Choices = { ids: [], isAll: false };

const selectable = (rows: readonly Candidate[]) => rows.filter(({ isDisabled }) => !isDisabled);

const areAllIn = (ids: readonly Id[], rows: readonly Candidate[]) =>
  selectable(rows).every(({ id }) => ids.includes(id));

/** The choices after a further page. Its rows are not ticked yet. */
export const withMoreRows = ({ ids, isAll }: Choices, rows: readonly Candidate[]): Choices => ({
  ids,
  isAll: isAll && areAllIn(ids, rows),
});

export function toggle({ ids }: Choices, id: Id, rows: readonly Candidate[]): Choices {
  const next = ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id];
  return { ids: next, isAll: areAllIn(next, rows) };
}

export const toggleAll = ({ isAll }: Choices, rows: readonly Candidate[]): Choices => ({
  ids: isAll ? [] : selectable(rows).map(({ id }) => id),
  isAll: !isAll,
});

/** In the order of the rows. */
export const chosen = ({ ids }: Choices, rows: readonly Candidate[]): Id[] =>
  rows.map(({ id }) => id).filter((id) => ids.includes(id));
