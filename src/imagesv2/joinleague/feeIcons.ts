/**
 * Draws the icons for an entry fee, each as one stroked path that is white and 2 wide unless told
 * otherwise.
 */
const line = (path: string, colour = '#fff', width = 2): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

const yellow = '#fed301';

/**
 * The unlocked shackle ends in the air where the locked one runs down to the body. Both code icons
 * have the same path and differ in colour, so change the two together.
 */
export const feeIcons = {
  lock: line('M6 11h12v9H6zM8.5 11V8a3.5 3.5 0 0 1 7 0v3', yellow, 2.5),
  unlock: line('M6 11h12v9H6zM8.5 11V8a3.5 3.5 0 0 1 6.8-1.2', yellow, 2.5),
  promoCode: line(
    'M4 6h16a1 1 0 0 1 1 1v2.5a2.5 2.5 0 0 0 0 5V17a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1v-2.5a2.5 2.5 0 0 0 0-5V7a1 1 0 0 1 1-1zM14.5 9.5v.01M14.5 12v.01M14.5 14.5v.01',
  ),
  appliedCode: line(
    'M4 6h16a1 1 0 0 1 1 1v2.5a2.5 2.5 0 0 0 0 5V17a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1v-2.5a2.5 2.5 0 0 0 0-5V7a1 1 0 0 1 1-1zM14.5 9.5v.01M14.5 12v.01M14.5 14.5v.01',
    yellow,
  ),
};
