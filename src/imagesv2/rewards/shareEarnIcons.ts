/**
 * Draws the icons of the share-and-earn page as SVG strings, all 32 high and as wide as each
 * needs. Some are lines, some are filled shapes, and whatsapp combines both.
 */
const svg = (width: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="32" viewBox="0 0 ${width} 32" fill="none">${content}</svg>`;

const line = (path: string, colour = '#fff') =>
  `<path d="${path}" stroke="${colour}" stroke-width="2.6667" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * Radius 15 around (16, 16) leaves 1 free on each side of a 32-wide icon.
 */
const disc = (colour: string) => `<circle cx="16" cy="16" r="15" fill="${colour}"/>`;

/**
 * For close and tick the disc must come first, or it would cover the white mark.
 */
export const ShareEarnIcons = {
  bell: svg(
    29,
    line(
      'M6.5 22v-7.5a8 8 0 0 1 16 0V22l2.5 2.5H4zM11.5 29h6M2 9a9 9 0 0 1 4-6M27 9a9 9 0 0 0 -4-6',
    ),
  ),
  copy: svg(
    30,
    '<rect x="3" y="3" width="17" height="18" rx="3" fill="#151e36" opacity=".7"/>' +
      '<rect x="10" y="11" width="17" height="18" rx="3" fill="#151e36"/>',
  ),
  telegram: svg(
    32,
    '<path d="M29.5 3.5L2.5 14l8.2 3.7L24 8.5 13.6 19.3v8.2l4.6-5 5.6 5z" fill="#fff"/>',
  ),
  whatsapp: svg(
    32,
    line('M3.5 28.5l2-6.8A12.5 12.5 0 1 1 10.4 26.4z') +
      '<path d="M11.5 9.5h2l1.5 3.8-1.5 1.6c1 2 2.3 3.2 4.2 4l1.7-1.6 3.6 1.6v2c0 1-1.2 1.7-2.4 1.6-5.4-.5-9.9-5-10.4-10.4-.1-1.4.5-2.6 1.3-2.6z" fill="#fff"/>',
  ),
  close: svg(32, disc('#f96e6e') + line('M11 11l10 10M21 11L11 21')),
  tick: svg(32, disc('#17be1b') + line('M10 16.5l4 4 8-9')),
};
