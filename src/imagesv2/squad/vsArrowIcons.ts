/**
 * Draws white line icons for a comparison, without a fixed size, so the place that shows them sets
 * it.
 */
const draw = (viewBox: string, weight: number, lines: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}" fill="none"><path d="${lines}" ` +
  `stroke="#fff" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

/**
 * The two arrows mirror each other in the 24-unit box. The logo has a wider one and thicker lines.
 */
export const vsArrowIcons = {
  arrowLeft: draw('0 0 24 24', 2, 'M15 5l-7 7 7 7'),
  arrowRight: draw('0 0 24 24', 2, 'M9 5l7 7-7 7'),
  vsLogo: draw('0 0 44 32', 4, 'M4 8l7 16 7-16M38 11c-2-3-11-4-12 1-1 6 12 3 12 9 0 5-10 5-13 1'),
};
