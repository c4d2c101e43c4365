/** The code's four cells, each empty or with one digit. */
export type Cells = readonly string[];

interface Step {
  cells: Cells;
  /** The cell to go on with; behind the last one when that was just filled. */
  next: number;
}

export const emptyCells: Cells = ['', '', '', ''];

/** The first four digits in a row, as in a message. */
export const codeIn = (text: string): string | undefined => /\d{4}/.exec(text)?.[0];

export const toCells = (code: string): Cells => emptyCells.map((_, index) => code[index] ?? '');

export const isFull = (cells: Cells): boolean => cells.every(Boolean);

function pastedCode(text: string, held: string): string | undefined {
  // Pasted behind the digit that was there.
  const isAppended = held !== '' && /^\d{5}$/.test(text) && text.startsWith(held);
  return codeIn(isAppended ? text.slice(1) : text) ?? /^\d{3}$/.exec(text)?.[0];
}

/**
 * `text` is all that the cell's field holds now: a digit, a new one on either side of the old one, or a
 * pasted code, which belongs to the cells from the first on. Null where it changes nothing.
 * A new digit replaces the old one, unless the focus is still on its way to the cell `heading`.
 */
export function enterText(
  cells: Cells,
  index: number,
  text: string,
  focusedIndex = index,
): Step | null {
  const held = cells[index] ?? '';
  const pasted = pastedCode(text, held);
  if (pasted) return { cells: toCells(pasted), next: pasted.length };
  if (!/^\d{1,2}$/.test(text)) return null;

  const hasSecondDigit = text.length === 2 && held !== '';
  const digits = hasSecondDigit ? text.replace(held, '') : text;
  const first = hasSecondDigit ? focusedIndex : index;
  return {
    cells: cells.map((digit, position) => digits[position - first] ?? digit),
    next: Math.min(first + digits.length, cells.length),
  };
}

/** Clears the cell, or the one before when it is empty already. */
export function eraseDigit(cells: Cells, index: number): Step {
  const next = cells[index] ? index : Math.max(index - 1, 0);
  return { cells: cells.map((digit, position) => (position === next ? '' : digit)), next };
}
