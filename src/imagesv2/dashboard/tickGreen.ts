/**
 * A green tick, outlined in its fill colour to make it thicker.
 */
export const tickGreen =
  '<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32" viewBox="0 0 32 32">' +
  '<path d="M2 17.8L10.9 26.9 30 7.4 27.6 5 10.9 22.1 4.4 15.4Z" fill="#00ce22" stroke="#00ce22" ' +
  'stroke-width="2"/></svg>';
