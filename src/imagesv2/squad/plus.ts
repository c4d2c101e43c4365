/**
 * A white plus from a 24-unit box, enlarged to 32.
 */
export const plus =
  '<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32" viewBox="0 0 24 24" fill="none">' +
  '<path d="M12 5v14M5 12h14" stroke="#fff" stroke-width="2" stroke-linecap="round"/></svg>';
