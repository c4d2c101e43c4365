const ROW_HEIGHT = 134;
/** The height of what stands over and under the wall. */
const OTHER_HEIGHT = 194;

/**
 * Cuts the clubs into as many rows as the window has room for, of about the same length. Both numbers
 * have fractions, so that the last row may be a short one.
 */
export function splitIntoRows<Club>(clubs: readonly Club[], windowHeight: number): Club[][] {
  const rowCount = (windowHeight - OTHER_HEIGHT) / ROW_HEIGHT;
  // On a very low window everything stands in one row.
  const length = clubs.length / Math.max(rowCount, 1);
  const rows: Club[][] = [];
  for (let start = 0; start < clubs.length; start += length) {
    rows.push(clubs.slice(Math.trunc(start), Math.trunc(start + length)));
  }
  return rows;
}
