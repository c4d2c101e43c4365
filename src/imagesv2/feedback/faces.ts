/**
 * Draws the pictures for a feedback dialog as SVG strings. A face is a shared head with eyes and a
 * mouth placed on it, and small helpers draw those parts at a given position. The strings are put
 * together once, when the module loads, so the helpers have to stand above the pictures that use
 * them.
 */
const svg = (size: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}" fill="none">${content}</svg>`;

const ink = '#07003d';
/**
 * The x is the middle and the lower tip. The heart reaches 20 to each side, so heart(58) spans 38
 * to 78.
 */
const heart = (x: number) =>
  `<path d="M${x} 80c-14-10-20-16-20-24a10 10 0 0 1 20-3 10 10 0 0 1 20 3c0 8-6 14-20 24z" fill="#e5344e"/>`;
const eye = (x: number) => `<circle cx="${x}" cy="64" r="8" fill="${ink}"/>`;
const line = (path: string) =>
  `<path d="${path}" stroke="${ink}" stroke-width="8" stroke-linecap="round"/>`;

/**
 * The looks come last because SVG paints in order: shadow, head, shading, then the features on
 * top.
 */
const face = (looks: string) =>
  svg(
    168,
    `<ellipse cx="84" cy="158" rx="52" ry="7" fill="${ink}" fill-opacity=".18"/>` +
      '<circle cx="84" cy="80" r="66" fill="#ffd84a"/>' +
      '<path d="M84 146a66 66 0 0 0 63-86c0 44-28 74-74 74-16 0-27-3-36-8a66 66 0 0 0 47 20z" fill="#f8b01f"/>' +
      looks,
  );

/**
 * Eyes at 60 and 108 are even about the head's centre, 84. The bad mouth curves up in the middle,
 * which makes a frown, and the okay mouth is a flat line.
 */
export const faces = {
  bad: face(eye(60) + eye(108) + line('M44 46l22 8M124 46l-22 8M58 112c12-16 40-16 52 0')),
  okay: face(eye(60) + eye(108) + line('M58 102h52')),
  loved: face(
    heart(58) +
      heart(110) +
      `<path d="M50 94c4 34 64 34 68 0z" fill="${ink}"/>` +
      '<path d="M64 114c10-8 30-8 40 0-10 9-30 9-40 0z" fill="#f96e6e"/>',
  ),
};

export const questionPicture = svg(
  80,
  '<path d="M14 10h52a10 10 0 0 1 10 10v30a10 10 0 0 1-10 10H38L22 74V60h-8A10 10 0 0 1 4 50V20a10 10 0 0 1 10-10z" fill="#fed301"/>' +
    `<path d="M30 28a10 10 0 1 1 14 9c-3 1.500-4 3-4 6M40 51v.1" stroke="${ink}" stroke-width="6" stroke-linecap="round"/>`,
);

export const thanksPicture = svg(
  120,
  '<circle cx="60" cy="60" r="52" fill="#17be1b"/>' +
    '<path d="M60 90C34 72 26 60 26 46a17 17 0 0 1 34-5 17 17 0 0 1 34 5c0 14-8 26-34 44z" fill="#fff"/>',
);

/**
 * Has its own 24-unit box, since the helper's ink and sizes aren't needed.
 */
export const star =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="M12 3.5l2.6 5.4 5.9.8-4.3 4.1 1 5.9L12 16.9l-5.2 2.8 1-5.9L3.5 9.7l5.9-.8z" fill="#fed301"/></svg>';
