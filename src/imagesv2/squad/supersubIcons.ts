/**
 * Draws small dark line icons, 12 wide. The height also sets the viewBox, so the lines aren't
 * scaled.
 */
const draw = (height: number, lines: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="12" height="${height}" viewBox="0 0 12 ${height}" ` +
  `fill="none"><path d="${lines}" stroke="#121212" stroke-width="1.6" stroke-linecap="round" ` +
  'stroke-linejoin="round"/></svg>';

export const SupersubRightArrow = draw(11, 'M1 5.5h10M7 1.5l4 4-4 4');
export const SupersubRightTick = draw(9, 'M1 4.8L4.2 8 11 1');
