/** Four cells, each with one digit or empty. */
export type Cells = readonly string[];

interface Step {
  cells: Cells;
  /** The cell that gets the focus. 4 after the last one. */
  next: number;
}

export const emptyCells: Cells = ['', '', '', ''];

/** The first four consecutive digits, such as in an SMS. */
export const codeIn = (text: string): string | undefined => /\d{4}/.exec(text)?.[0];

export const toCells = (code: string): Cells => emptyCells.map((_, index) => code[index] ?? '');

export const isFull = (cells: Cells): boolean => cells.every(Boolean);

function pastedCode(text: string, held: string): string | undefined {
  // The code was pasted after the digit in the cell.
  const isAppended = held !== '' && /^\d{5}$/.test(text) && text.startsWith(held);
  return codeIn(isAppended ? text.slice(1) : text) ?? /^\d{3}$/.exec(text)?.[0];
}

/**
 * Returns the cells after the user has changed the text of one. Null if nothing changes.
 *
 * - A new digit replaces the old one, whether it was typed before or after it.
 * - If the focus is still moving to the cell `focusedIndex`, the new digit belongs there.
 * - A pasted code fills the cells from the first one.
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

/** Clears the cell, or the previous one if it is already empty. */
export function eraseDigit(cells: Cells, index: number): Step {
  const next = cells[index] ? index : Math.max(index - 1, 0);
  return { cells: cells.map((digit, position) => (position === next ? '' : digit)), next };
}
