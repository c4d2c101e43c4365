/** A circle that pops up, with a ring that grows around it. */
const still = (k: number | number[]) => ({ a: 0, k });

/**
 * Makes a Lottie value with keyframes, given as pairs of frame and value. The easing starts fast
 * and slows down towards the next keyframe.
 */
const move = (...steps: [frame: number, value: number[]][]) => ({
  a: 1,
  k: steps.map(([t, s]) => ({ t, s, o: { x: [0], y: [0] }, i: { x: [0.6], y: [1] } })),
});

/**
 * Lottie takes colour parts from 0 to 1, so 89 becomes about 0.35.
 */
const blue = still([89 / 255, 164 / 255, 245 / 255, 1]);

/**
 * Both layers sit at (75, 75), the middle of the 150-unit canvas, and grow by their ellipse size
 * while the scale stays at 100.
 */
const layer = (ind: number, end: number, size: object, paint: object) => ({
  ty: 4,
  ind,
  ip: 0,
  op: end,
  st: 0,
  bm: 0,
  ks: {
    o: still(100),
    r: still(0),
    p: still([75, 75, 0]),
    a: still([0, 0, 0]),
    s: still([100, 100, 100]),
  },
  shapes: [
    {
      ty: 'gr',
      it: [
        { ty: 'el', p: still([0, 0]), s: size },
        paint,
        {
          ty: 'tr',
          o: still(100),
          r: still(0),
          p: still([0, 0]),
          a: still([0, 0]),
          s: still([100, 100]),
        },
      ],
    },
  ],
});

/**
 * Lasts 80 frames at 50 a second, or 1.6 seconds. The circle grows to 40, shrinks to 28 and is
 * gone at frame 27, while the ring widens to 120 and thins out to 0 by frame 75.
 */
export const tapAnimation = {
  v: '5.1.3',
  nm: 'Tap Animation2',
  fr: 50,
  ip: 0,
  op: 80,
  w: 150,
  h: 150,
  ddd: 0,
  assets: [],
  layers: [
    layer(1, 27, move([2, [0, 0]], [16, [40, 40]], [27, [28, 28]]), {
      ty: 'fl',
      c: blue,
      o: still(100),
      r: 1,
    }),
    layer(2, 80, move([2, [0, 0]], [75, [120, 120]]), {
      ty: 'st',
      c: blue,
      o: still(100),
      w: move([2, [0]], [20, [25]], [48, [25]], [75, [0]]),
      lc: 2,
      lj: 2,
    }),
  ],
};
