const arrow = (lines: string): string =>
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 16">' +
  '<circle cx="8" cy="8" r="7.25" fill="none" stroke="#fff" stroke-width="1.5"/>' +
  `<path d="${lines}" fill="none" stroke="#fff" stroke-width="1.5" ` +
  'stroke-linecap="round" stroke-linejoin="round"/></svg>';

export const moneyMarks = {
  in: arrow('M10.3 5.7L5.9 10.1M5.9 6.7v3.4h3.4'),
  out: arrow('M5.7 10.3l4.4-4.4M6.7 5.9h3.4v3.4'),
  cash:
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 16"><circle cx="8" cy="8" r="8" fill="#17be1b"/>' +
    '<path d="M5 4.2h6M5 6.7h6M5.2 4.2h1.6a2.5 2.5 0 0 1 0 5H5.2l4 3.3" fill="none" stroke="#06280a" stroke-width="1.3" stroke-linecap="round" stroke-linejoin="round"/></svg>',
  glimmo:
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 16"><circle cx="8" cy="8" r="8" fill="#fed301"/>' +
    '<path d="M8 2.8l1.5 3.7L13.2 8 9.5 9.5 8 13.2 6.5 9.5 2.8 8l3.7-1.5z" fill="#7a4b00"/></svg>',
};
