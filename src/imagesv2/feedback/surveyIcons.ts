/**
 * Draws the survey icons as SVG strings with a size and a viewBox of their own. Three are 32 by
 * 32. The sixer has a box of 40 by 52 that begins at -4 and -10, which leaves 4 free at each side
 * and 10 above and below its 32-unit badge, at the same scale as the others.
 */
const svg = (width: number, height: number, viewBox: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}" fill="none">${content}</svg>`;

/**
 * Draws the white digit, after the coloured shape so that it lies on top. The weight is set for
 * each digit.
 */
const figure = (path: string, weight: number) =>
  `<path d="${path}" stroke="#fff" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Icons for the answers of a survey, as cricket scores. */
export const SurveyIcons = {
  four: svg(
    32,
    32,
    '0 0 32 32',
    '<path d="M16 2l12 7v14l-12 7-12-7V9z" fill="#9c0cff"/>' + figure('M18 23V9l-8 10h12', 3.2),
  ),
  single: svg(
    32,
    32,
    '0 0 32 32',
    '<circle cx="16" cy="16" r="13" fill="#4a71ff"/>' + figure('M13 12l4-3v14', 3.5),
  ),
  duckout: svg(
    32,
    32,
    '0 0 32 32',
    '<circle cx="17" cy="12" r="7" fill="#fed301"/>' +
      '<path d="M5 19c3 1 6 1 8-1h10c4 0 6 3 5 6-1 3-5 5-11 5-7 0-12-3-12-10z" fill="#fed301"/>' +
      '<path d="M22 11l8 1.5-7 4z" fill="#f8871f"/><circle cx="18.5" cy="10.5" r="1.5" fill="#07003d"/>',
  ),
  sixer: svg(
    40,
    52,
    '-4 -10 40 52',
    '<path d="M16 1l4 4.5 6-1 .8 6L32 14l-3 5.2L31 25l-6 1.5-2.5 5.5L16 29.5 9.5 32 7 26.5 1 25l2-5.8L0 14l5.2-3.5.8-6 6 1z" fill="#17be1b"/>' +
      figure('M18.5 9c-4 2-6 5.5-6 9a4 4 0 1 0 4-4c-2 0-3.5 1-4 3', 3),
  ),
};
