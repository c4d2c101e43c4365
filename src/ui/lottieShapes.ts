/** What Lottie documents are put together from. */
export type Numbers = readonly number[];
export type Colour = readonly [red: number, green: number, blue: number];

/** How a value moves on from a frame, as the two handles of a Bézier curve. */
const linear = [0, 0, 1, 1] as const;
export const slowing = [0, 0, 0.58, 1] as const;
export const speeding = [0.42, 0, 1, 1] as const;

export type Step = readonly [
  frame: number,
  value: Numbers,
  curve?: typeof linear | typeof slowing | typeof speeding,
];

export const still = (k: number | Numbers | object) => ({ a: 0, k });

export const move = (...steps: readonly Step[]) => ({
  a: 1,
  k: steps.map(([t, s, [ox, oy, ix, iy] = linear], index) => {
    const next = steps[index + 1];
    return { t, s, ...(next && { e: next[1], o: { x: [ox], y: [oy] }, i: { x: [ix], y: [iy] } }) };
  }),
});

export const inPlace = {
  o: still(100),
  r: still(0),
  a: still([0, 0, 0]),
  s: still([100, 100, 100]),
};

export const toColour = (hex: string): Colour => {
  const part = (at: number) => parseInt(hex.slice(at, at + 2), 16) / 255;
  return [part(1), part(3), part(5)];
};

const drawn = (shapes: readonly object[], place: object, end: number) => ({
  ty: 4,
  ip: 0,
  op: end,
  st: 0,
  bm: 0,
  ks: { ...inPlace, ...place },
  shapes: [
    {
      ty: 'gr',
      it: [
        ...shapes,
        { ty: 'tr', ...inPlace, p: still([0, 0]), a: still([0, 0]), s: still([100, 100]) },
      ],
    },
  ],
});

/** A filled shape with its centre at the layer's position. */
export const layer = (shape: object, colour: Colour, place: object, end: number) =>
  drawn([shape, { ty: 'fl', c: still([...colour, 1]), o: still(100), r: 1 }], place, end);

/** A round line through the points. `length`, in per cent, tells how much of it is there. */
export const line = (
  points: readonly Numbers[],
  { colour, width, length }: { colour: Colour; width: number; length: object },
  place: object,
  end: number,
) => {
  // A list for each side: players write into them.
  const straight = () => points.map(() => [0, 0]);
  const path = { ty: 'sh', ks: still({ i: straight(), o: straight(), v: points, c: false }) };
  const trim = { ty: 'tm', s: still(0), e: length, o: still(0), m: 1 };
  const ink = { ty: 'st', c: still([...colour, 1]), o: still(100), w: still(width), lc: 2, lj: 2 };
  return drawn([path, trim, ink], place, end);
};

/** A whole document; its first layer lies above the others. */
export const animation = (
  size: { w: number; h: number },
  end: number,
  layers: readonly object[],
  start = 0,
) => ({
  v: '5.1.3',
  fr: 25,
  ip: start,
  op: end,
  ...size,
  ddd: 0,
  assets: [],
  layers: layers.map((each, index) => ({ ...each, ind: index + 1 })),
});

export const circle = (diameter: number) => ({
  ty: 'el',
  p: still([0, 0]),
  s: still([diameter, diameter]),
});

export const bar = (width: number, height: number) => ({
  ty: 'rc',
  p: still([0, 0]),
  s: still([width, height]),
  r: still(width / 2),
});

export const star = (points: number, outer: number, inner: number) => ({
  ty: 'sr',
  sy: 1,
  p: still([0, 0]),
  r: still(0),
  pt: still(points),
  or: still(outer),
  ir: still(inner),
  os: still(0),
  is: still(0),
});
