type Colour = readonly [red: number, green: number, blue: number];

const still = (k: number | readonly number[]) => ({ a: 0, k });

/** Linear movement through values at frames. */
const move = (...steps: readonly (readonly [frame: number, value: readonly number[]])[]) => ({
  a: 1,
  k: steps.map(([t, s], i) => ({
    t,
    s,
    ...(steps[i + 1] && { e: steps[i + 1]?.[1], i: { x: [1], y: [1] }, o: { x: [0], y: [0] } }),
  })),
});

const size = { w: 300, h: 169 };

/** A row of balls that grow on their way to the middle and shrink after it. */
const balls = ([red, green, blue]: Colour) => {
  const ball = {
    ty: 4,
    nm: 'Ball',
    ind: 1,
    ip: 0,
    op: 60,
    st: 0,
    bm: 0,
    ks: {
      o: still(100),
      r: still(0),
      a: still([0, 0, 0]),
      p: move([0, [34, 84, 0]], [60, [266, 84, 0]]),
      s: move([0, [0, 0, 100]], [30, [100, 100, 100]], [60, [0, 0, 100]]),
    },
    shapes: [
      {
        ty: 'gr',
        it: [
          { ty: 'el', p: still([0, 0]), s: still([65.4, 65.4]) },
          { ty: 'fl', c: still([red, green, blue, 1]), o: still(100), r: 1 },
          {
            ty: 'tr',
            p: still([0, 0]),
            a: still([0, 0]),
            s: still([100, 100]),
            r: still(0),
            o: still(100),
          },
        ],
      },
    ],
  };
  const copy = (start: number, index: number) => ({
    ty: 0,
    nm: 'Balls',
    refId: 'comp_5',
    ind: index + 1,
    ip: start,
    op: start + 60,
    st: start,
    bm: 0,
    ...size,
    ks: {
      o: still(100),
      r: still(0),
      p: still([150, 84.5, 0]),
      a: still([150, 84.5, 0]),
      s: still([100, 100, 100]),
    },
  });

  // Frame 48 looks like frame 30, so the stretch between them repeats without a seam.
  return {
    v: '5.1.3',
    nm: 'Final Loop',
    fr: 29.97,
    ip: 30,
    op: 48,
    ...size,
    ddd: 0,
    assets: [{ id: 'comp_5', layers: [ball] }],
    layers: [-18, 0, 18, 36].map(copy),
  };
};

export const loaderAnimation = balls([1, 1, 1]);

/** For white buttons. */
export const tertiaryLoaderAnimation = balls([0, 65 / 255, 1]);
