/*
 * Builds SVG tiles by laying wrapped text over a fixed background. A subject from a URL has to
 * pass `isTileSubject` before `drawTile` can look up its background, and the text is escaped line
 * by line as it enters the markup. Backgrounds are trusted constants inserted as they are, so
 * their coordinates have to fit the view box that `drawTile` chooses.
 */
import { escapeHtml } from '../pages/page';

/**
 * The circle reaches x = 154 and y = 128, beyond the 140 x 112 tile, so the view box cuts it off
 * at the corner.
 */
const offer = (ground: string, light: string, picture: string) =>
  `<path d="M0 0h140v112H0z" fill="${ground}"/><circle cx="110" cy="84" r="44" fill="${light}"/>${picture}`;

/** The images behind the text. Offers are 140 x 112, games 172 x 162. */
const drawings = {
  card: offer(
    '#5b21b6',
    '#7c3aed',
    '<g transform="translate(20 22) rotate(12 104 74) scale(.86)"><rect x="82" y="46" width="40" height="54" rx="6" fill="#fff"/><path d="M102 60l4 8.5 9 1.2-6.5 6.3 1.6 9-8.1-4.3-8.1 4.3 1.6-9-6.5-6.3 9-1.2z" fill="#fed301"/></g>',
  ),
  cup: offer(
    '#0b5d4e',
    '#128a74',
    '<path d="M88 58h32v14a16 16 0 0 1-32 0z" fill="#fed301"/><path d="M88 62h-8c0 9 3 13 9 14M120 62h8c0 9-3 13-9 14" fill="none" stroke="#fed301" stroke-width="4"/><path d="M100 86h8v10h-8zM92 96h24v6H92z" fill="#c79a00"/>',
  ),
  flag: offer(
    '#9a3412',
    '#c2531f',
    '<path d="M92 52v52" stroke="#fff" stroke-width="4" stroke-linecap="round"/><path d="M94 54h34l-8 11 8 11H94z" fill="#fed301"/>',
  ),
  smile: offer(
    '#1d3fa8',
    '#2f5be0',
    '<path d="M84 62h32a6 6 0 0 1 6 6v16a6 6 0 0 1-6 6h-14l-10 9v-9h-8a6 6 0 0 1-6-6V68a6 6 0 0 1 6-6z" fill="#fff"/><path d="M90 73v.1M110 73v.1M92 80c4 4 12 4 16 0" stroke="#07003d" stroke-width="3.5" stroke-linecap="round" fill="none"/>',
  ),
  game: '<path d="M0 0h172v162H0z" fill="#128a74"/><g transform="translate(0 26)"><path d="M0 100h172v36H0z" fill="#0b5d4e"/><path d="M118 60h40v40M118 60v40M131 60v40M145 60v40M118 73h40M118 87h40" stroke="#fff" stroke-opacity=".7" stroke-width="2" fill="none"/><circle cx="54" cy="88" r="20" fill="#b0714a"/><path d="M34 86c0-26 40-26 40 0-10-8-28-8-40 0z" fill="#1e181c"/><circle cx="88" cy="50" r="11" fill="#fff"/><path d="M88 45l5 3.5-2 6h-6l-2-6z" fill="#1e243c"/></g>',
};

/**
 * Follows the keys above, so a new drawing becomes a subject by itself. It gets the offer size
 * unless `drawTile` says otherwise.
 */
export type TileSubject = keyof typeof drawings;

export const isTileSubject = (name: string): name is TileSubject => name in drawings;

export function drawTile(subject: TileSubject, text: string): string {
  const [width, height, edge] = subject === 'game' ? [172, 162, 26] : [140, 112, 12];
  // Lines have at most 14 characters and end before a space or at the end of the text: "Play with
  // the pros" becomes "Play with the" and "pros". Blank text has no match and stays one line.
  const lines = text.match(/\S.{0,13}(?=\s|$)/g) ?? [text];
  // `dy` is relative to the line before, so offers have baselines at 26, 44 and 62. Repeating `x`
  // returns each line to the left edge.
  const spans = lines.map(
    (line, index) => `<tspan x="${edge}" dy="${index === 0 ? 0 : 18}">${escapeHtml(line)}</tspan>`,
  );
  // Only the outer size is doubled: an offer is shown at 280 x 224 but keeps its 140 x 112
  // coordinates.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${2 * width}" height="${2 * height}" viewBox="0 0 ${width} ${height}">
${drawings[subject]}
<text y="${edge + 14}" fill="#fff" font-family="sans-serif" font-weight="700" font-size="14">${spans.join('')}</text>
</svg>`;
}
