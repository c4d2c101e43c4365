/**
 * Draws each tab icon as one white filled path. The even-odd rule turns a shape inside another
 * into a hole, such as the star in the ticket and the two panels in the scoreboard. The viewBox is
 * square even where the size isn't, and SVG then keeps the proportions and centres the drawing:
 * the chat icon, 36 by 32, is drawn 32 wide with 2 free at each side.
 */
const icon = (width: number, height: number, viewBox: string, shape: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}"><path fill="#fff" fill-rule="evenodd" d="${shape}"/></svg>`;

/** Icons of a match's tab bar, also shown in chats. */
export const matchNavIcons = {
  leagues: icon(
    32,
    32,
    '0 0 22 22',
    'M5 3h12v6a6 6 0 0 1-12 0zM5 5H1.5c0 4 1.5 5.5 4 6M17 5h3.5c0 4-1.5 5.5-4 6M9.5 14.5h3V18h-3zM6 18h10v2.5H6z',
  ),
  joinleagues: icon(
    32,
    32,
    '0 0 22 22',
    'M2 4a2 2 0 0 1 2-2h14a2 2 0 0 1 2 2v3.5a3.5 3.5 0 0 0 0 7V18a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2v-3.5a3.5 3.5 0 0 0 0-7z' +
      'M11 6l1.5 3.1 3.5.5-2.5 2.4.6 3.4L11 13.8l-3.1 1.6.6-3.4L6 9.6l3.5-.5z',
  ),
  mysquad: icon(
    32,
    32,
    '0 0 22 22',
    'M7.5 2c.8 2 6.2 2 7 0l6 3-1.8 5-2.7-.6V20h-10V9.4L3.3 10 1.5 5z',
  ),
  lobby: icon(
    35,
    32,
    '0 0 22 22',
    'M3 3h12a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2H8l-4 3.5V13H3a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2z' +
      'M18.5 8H19a2 2 0 0 1 2 2v6a2 2 0 0 1-2 2v3l-3.5-3H10a2 2 0 0 1-1.7-1l1.5-1.5H15a3.5 3.5 0 0 0 3.5-3.5z',
  ),
  fullscore: icon(
    16,
    16,
    '0 0 22 22',
    'M3 3h16a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-6v2h3v2.5H6V18h3v-2H3a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2z' +
      'M5 6.5v6h4.5v-6zM12.5 6.5v6H17v-6z',
  ),
  chat: icon(
    36,
    32,
    '0 0 24 24',
    'M5 4h14a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-6.5l-5 4V17H5a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z',
  ),
};
