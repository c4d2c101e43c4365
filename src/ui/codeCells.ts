/** The code's four cells, each empty or with one digit. */
export type Cells = readonly string[];

interface Step {
  cells: Cells;
  /** The cell to go on with. */
  focus: number;
}

export const emptyCells: Cells = ['', '', '', ''];
const last = emptyCells.length - 1;

/** The first four digits in a row, as in a message. */
export const codeIn = (text: string): string | undefined => /\d{4}/.exec(text)?.[0];

export const toCells = (code: string): Cells => emptyCells.map((_, index) => code[index] ?? '');

function pastedCode(text: string, held: string): string | undefined {
  // Pasted behind the digit that was there.
  const isBehind = held !== '' && /^\d{5}$/.test(text) && text.startsWith(held);
  return codeIn(isBehind ? text.slice(1) : text) ?? /^\d{3}$/.exec(text)?.[0];
}

/**
 * `text` is all that the cell's field holds now: a digit, the old digit with a new one beside it, or a
 * pasted code, which belongs to the cells from the first on. Null where it changes nothing.
 */
export function enterText(cells: Cells, index: number, text: string): Step | null {
  const pasted = pastedCode(text, cells[index] ?? '');
  if (pasted) return { cells: toCells(pasted), focus: Math.min(pasted.length, last) };
  if (!/^\d{1,2}$/.test(text)) return null;

  return {
    cells: cells.map((digit, place) => text[place - index] ?? digit),
    focus: Math.min(index + 1, last),
  };
}

/** Clears the cell, or the one before when it is empty already. */
export function eraseDigit(cells: Cells, index: number): Step {
  const focus = cells[index] ? index : Math.max(index - 1, 0);
  return { cells: cells.map((digit, place) => (place === focus ? '' : digit)), focus };
}
