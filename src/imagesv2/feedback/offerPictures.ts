/**
 * Draws a gift in parts and once more as an opened box, all on a canvas of 200 by 136. The shared
 * canvas keeps base, box and lid in place when they are laid over one another.
 */
const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" fill="none">${content}</svg>`;

const base = '<path d="M20 100h160a16 16 0 0 1 0 32H20a16 16 0 0 1 0-32z" fill="#25355f"/>';
const box =
  '<path d="M46 46h108v56a8 8 0 0 1-8 8H54a8 8 0 0 1-8-8z" fill="#0041ff"/>' +
  '<path d="M88 46h24v64H88z" fill="#fed301"/>';

/** The box and its lid are separate, since the gift opens. */
export const giftBase = svg(200, 136, base);
export const giftBox = svg(200, 136, box);
/**
 * Reaches down to 52 while the box starts at 46, so no gap shows between them when closed.
 */
export const giftLid = svg(
  200,
  136,
  '<path d="M38 28h124a6 6 0 0 1 6 6v12a6 6 0 0 1-6 6H38a6 6 0 0 1-6-6V34a6 6 0 0 1 6-6z" fill="#7da7ff"/>' +
    '<path d="M88 28h24v24H88z" fill="#fed301"/>' +
    '<path d="M100 28c-8-18-30-24-34-12-3 10 16 13 34 12zM100 28c8-18 30-24 34-12 3 10-16 13-34 12z" stroke="#fed301" stroke-width="7"/>',
);
/**
 * Repeats the box without the base, and adds the dark inside and two flaps.
 */
export const openGift = svg(
  200,
  136,
  box +
    '<path d="M40 28h120l-6 22H46z" fill="#0a2590"/>' +
    '<path d="M40 28L14 44l20 14 12-8zM160 28l26 16-20 14-12-8z" fill="#7da7ff"/>',
);
