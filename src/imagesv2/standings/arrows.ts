const arrow = (path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="24" height="24" viewBox="0 0 24 24" fill="none"><path d="${path}" stroke="#fff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

export const arrowUp = arrow('M5 15l7-7 7 7');
export const arrowDown = arrow('M5 9l7 7 7-7');
