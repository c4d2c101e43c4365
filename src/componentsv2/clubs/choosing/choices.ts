import type { Id } from '../../../core/records/id';

export interface Candidate {
  id: Id;
  name?: string;
  photo?: string;
  level?: number;
  isDisabled?: boolean;
}

export interface Choices {
  ids: readonly Id[];
  isAll: boolean;
}

export const noChoices: Choices = { ids: [], isAll: false };

const getSelectable = (rows: readonly Candidate[]) => rows.filter(({ isDisabled }) => !isDisabled);

const areAllChosen = (ids: readonly Id[], rows: readonly Candidate[]) =>
  getSelectable(rows).every(({ id }) => ids.includes(id));

/** Adds a page. Its rows are not selected yet. */
export const withMoreRows = ({ ids, isAll }: Choices, rows: readonly Candidate[]): Choices => ({
  ids,
  isAll: isAll && areAllChosen(ids, rows),
});

export function toggle({ ids }: Choices, id: Id, rows: readonly Candidate[]): Choices {
  const chosenIds = ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id];
  return { ids: chosenIds, isAll: areAllChosen(chosenIds, rows) };
}

export const toggleAll = ({ isAll }: Choices, rows: readonly Candidate[]): Choices => ({
  ids: isAll ? [] : getSelectable(rows).map(({ id }) => id),
  isAll: !isAll,
});

/** Returns the ids in the order of the rows. */
export const getChosenIds = ({ ids }: Choices, rows: readonly Candidate[]): Id[] =>
  rows.map(({ id }) => id).filter((id) => ids.includes(id));
