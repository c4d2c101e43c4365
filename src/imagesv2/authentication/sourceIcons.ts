/** Shown in "How did you hear about us?". White, 32 high. */
const svg = (width: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="32" viewBox="0 0 ${width} 32" fill="none">${content}</svg>`;

/** Inner paths are cut out. */
const solid = (path: string) => `<path d="${path}" fill="#fff" fill-rule="evenodd"/>`;

/**
 * For icons made of outlines. The svg element sets fill to none, so closed shapes stay hollow. The
 * round caps also turn a tiny segment into a dot, as "M23 9v.01" does in the instagram icon.
 */
const line = (path: string) =>
  `<path d="${path}" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * The first argument is the icon's width, which goes into both the width and the viewBox, so one
 * path unit is one unit on screen and coordinates must stay within that width and 32. Filled icons
 * use solid, where the even-odd rule makes the inner triangle of youtube a hole.
 */
export const sourceIcons = {
  youtube: svg(
    46,
    solid(
      'M9 1h28a8 8 0 0 1 8 8v14a8 8 0 0 1 -8 8H9a8 8 0 0 1 -8 -8V9a8 8 0 0 1 8 -8zM18.5 9.2v13.6a1 1 0 0 0 1.5 .85l11.2 -6.8a1 1 0 0 0 0 -1.7L20 8.35a1 1 0 0 0 -1.5 .85z',
    ),
  ),
  telegram: svg(32, line('M29.5 3.5L2.5 14l9 4.5zM29.5 3.5L21 28l-9.5 -9.5zM11.5 18.5v8l4.5 -4')),
  friends: svg(
    40,
    solid(
      'M7 9a7 7 0 1 0 14 0a7 7 0 1 0 -14 0zM1 30a13 12 0 0 1 26 0zM24.2 14.4a6 6 0 1 0 0 -10.8a10 10 0 0 1 0 10.8zM30 30h9a11.5 11.5 0 0 0 -14.5 -11.2A15 15 0 0 1 30 30z',
    ),
  ),
  articles: svg(
    37,
    line('M3 4h25v24H7a4 4 0 0 1 -4 -4zM28 11h6v13a4 4 0 0 1 -4 4h-3M9 11h13M9 16.5h13M9 22h7'),
  ),
  instagram: svg(
    32,
    line(
      'M10 3h12a7 7 0 0 1 7 7v12a7 7 0 0 1 -7 7H10a7 7 0 0 1 -7 -7V10a7 7 0 0 1 7 -7zM10.5 16a5.5 5.5 0 1 0 11 0a5.5 5.5 0 1 0 -11 0zM23 9v.01',
    ),
  ),
  facebook: svg(
    32,
    solid(
      'M1 16a15 15 0 1 0 30 0a15 15 0 1 0 -30 0zM13.7 31V19.5H10v-4.3h3.7v-2.7c0 -3.9 2.2 -6 5.7 -6c1 0 2 .1 2.8 .2v3.9h-1.9c-1.7 0 -2.2 .9 -2.2 2v2.6h4l-.7 4.3h-3.3V31z',
    ),
  ),
  ads: svg(
    38,
    line(
      'M4 12h6c6 0 12 -3 16 -8v24c-4 -5 -10 -8 -16 -8H4zM9 20l2.5 9h4.5l-2 -8M31.5 11a7 7 0 0 1 0 10',
    ),
  ),
} as const;
