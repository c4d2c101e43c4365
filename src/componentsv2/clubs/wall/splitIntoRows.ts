const ROW_HEIGHT = 134;
/** In points. The height of everything above and below the wall. */
const OTHER_HEIGHT = 194;

/**
 * Splits the clubs into as many rows as fit, of similar length. Both numbers are fractions, so that
 * the last row may be shorter.
 */
export function splitIntoRows<Club>(clubs: readonly Club[], windowHeight: number): Club[][] {
  const rowCount = (windowHeight - OTHER_HEIGHT) / ROW_HEIGHT;
  // Very low windows get a single row.
  const length = clubs.length / Math.max(rowCount, 1);
  const rows: Club[][] = [];
  for (let start = 0; start < clubs.length; start += length) {
    rows.push(clubs.slice(Math.trunc(start), Math.trunc(start + length)));
  }
  return rows;
}
