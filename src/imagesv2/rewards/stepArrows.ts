/**
 * Draws light blue arrows on canvases of different sizes. The first curves down to the right, the
 * second down to the left, and the third goes straight down.
 */
const arrow = (width: number, height: number, path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" fill="none">` +
  `<path d="${path}" stroke="#8aa8ff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

/** Arrows between the steps on the share-and-earn page. */
export const stepArrows = [
  arrow(62, 62, 'M6 4c0 34 14 48 46 50M42 44l11 10-12 6'),
  arrow(55, 55, 'M49 4c0 30-12 42-40 44M18 38L8 48l11 5'),
  arrow(20, 40, 'M10 3v32M3 27l7 9 7-9'),
];
