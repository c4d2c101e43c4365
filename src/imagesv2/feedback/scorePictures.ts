/** Animations for the scores on the field. */
interface ScorePicture {
  /**
   * The part that stays still. It has the same 200 by 200 canvas as the mover, so positions in one
   * can be compared with the other.
   */
  scene: string;
  mover: string;
  /** The distance of the movement, which then reverses. */
  by: { x: number; y: number };
}

const svg = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" fill="none">${content}</svg>`;

const ink = '#07003d';
const white = '#ffffff';

/**
 * Draws the seam as a dashed curve left of the centre, scaled with the ball. For ball(104, 112,
 * 22) it starts at (93, 94.4) and drops 35.2 to end at 129.6, so it is even about the ball's
 * middle at 112.
 */
const ball = (x: number, y: number, size: number, colour: string, seam: string) =>
  `<circle cx="${x}" cy="${y}" r="${size}" fill="${colour}"/>` +
  `<path d="M${x - size / 2} ${y - size * 0.8}c${size / 2} ${size / 2} ${size / 2} ${size * 1.1} 0 ${size * 1.6}" stroke="${seam}" stroke-width="4" stroke-dasharray="7 5"/>`;

/**
 * Takes several open lines in one path, each begun with M, so they share colour and width.
 */
const stroke = (path: string, colour: string, width: number) =>
  `<path d="${path}" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** The lines between which batters run. */
const creases = (colour: string) => stroke('M26 58v92M174 58v92M10 150h32M158 150h32', colour, 9);

/**
 * Leaning stumps and a ball stay still while the bails and short dashes around them move. The
 * negative y lifts them, since y grows downwards.
 */
const out: ScorePicture = {
  scene: svg(
    `<ellipse cx="100" cy="176" rx="74" ry="8" fill="${ink}" fill-opacity=".16"/>` +
      stroke('M72 174L58 78M100 174V72M128 174l22-92', white, 13) +
      ball(104, 112, 22, ink, white),
  ),
  mover: svg(
    stroke('M46 44l28-12M122 40l26 16', ink, 10) +
      stroke('M92 52l4-16M108 54l2-12M170 116l14-4M30 110l-14-4', ink, 6),
  ),
  by: { x: 0, y: -10 },
};

/**
 * The ball starts at 70 and moves 60 to the right, along with the arrow under it. At 130 on the
 * canvas its edge is at 152, still short of the right crease at 174.
 */
const single: ScorePicture = {
  scene: svg(creases(ink) + stroke('M58 150h78M122 136l14 14-14 14', white, 8)),
  mover: svg(ball(70, 98, 22, white, ink)),
  by: { x: 60, y: 0 },
};

/**
 * Two opposite arrows stand for the run there and back. The ball is 12 higher than for a single,
 * to leave room for the upper arrow.
 */
const double: ScorePicture = {
  scene: svg(
    creases(white) +
      stroke('M58 136h78M124 124l12 12-12 12M142 166H64M76 154l-12 12 12 12', '#fed301', 7),
  ),
  mover: svg(ball(70, 86, 22, white, '#4a71ff')),
  by: { x: 60, y: 0 },
};

/**
 * The streaks belong to the mover, so they keep their distance behind the ball. The dashed rope
 * and the flag stay still.
 */
const boundary: ScorePicture = {
  scene: svg(
    `<path d="M10 158c50-26 130-26 180 0" stroke="${white}" stroke-width="9" stroke-linecap="round" stroke-dasharray="16 14"/>` +
      `<path d="M150 143V84M150 84l30 12-30 12" fill="#fed301" stroke="#fed301" stroke-width="5" stroke-linejoin="round"/>`,
  ),
  mover: svg(
    `<path d="M14 84h52M30 104h40M8 124h46" stroke="${white}" stroke-opacity=".5" stroke-width="7" stroke-linecap="round"/>` +
      ball(98, 104, 30, white, '#9c0cff'),
  ),
  by: { x: 14, y: 0 },
};

/**
 * The point given is the top tip. The star hangs 27 below it and reaches 14 to each side.
 */
const star = (x: number, y: number) =>
  `<path d="M${x} ${y}l4 9 10 1-7 7 2 10-9-5-9 5 2-10-7-7 10-1z" fill="#fed301"/>`;

/**
 * The ball rises to the right, in line with the two streaks under it.
 */
const six: ScorePicture = {
  scene: svg(
    `<path d="M14 172v-34l86-22 86 22v34z" fill="${ink}"/>` +
      stroke('M34 150h132M34 162h132', white, 5) +
      star(38, 48) +
      star(160, 36) +
      star(150, 88),
  ),
  mover: svg(
    stroke('M66 116L82 92M84 122l14-22', 'rgba(255,255,255,.6)', 7) + ball(104, 66, 26, white, ink),
  ),
  by: { x: 8, y: -14 },
};

/** From the lowest to the highest score. */
export const scorePictures = [out, single, double, boundary, six] as const;

/** Shown before the user has chosen a score. */
export const waitingPicture: ScorePicture = {
  scene: svg(stroke('M30 142h140', 'rgba(255,255,255,.3)', 8)),
  mover: svg(ball(70, 108, 28, white, '#3c415a')),
  by: { x: 60, y: 0 },
};
