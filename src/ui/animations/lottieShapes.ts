export type Numbers = readonly number[];
export type Colour = readonly [red: number, green: number, blue: number];

/** The two handles of a Bézier curve. */
const linear = [0, 0, 1, 1] as const;
export const easeOut = [0, 0, 0.58, 1] as const;
export const easeIn = [0.42, 0, 1, 1] as const;

export type Step = readonly [
  frame: number,
  value: Numbers,
  curve?: typeof linear | typeof easeOut | typeof easeIn,
];

export const staticValue = (k: number | Numbers | object) => ({ a: 0, k });

export const keyframes = (...steps: readonly Step[]) => ({
  a: 1,
  k: steps.map(([t, s, [ox, oy, ix, iy] = linear], index) => {
    const next = steps[index + 1];
    return { t, s, ...(next && { e: next[1], o: { x: [ox], y: [oy] }, i: { x: [ix], y: [iy] } }) };
  }),
});

export const noTransform = {
  o: staticValue(100),
  r: staticValue(0),
  a: staticValue([0, 0, 0]),
  s: staticValue([100, 100, 100]),
};

export const toLottieColour = (hex: string): Colour => {
  const part = (at: number) => parseInt(hex.slice(at, at + 2), 16) / 255;
  return [part(1), part(3), part(5)];
};

const shapeLayer = (shapes: readonly object[], place: object, end: number) => ({
  ty: 4,
  ip: 0,
  op: end,
  st: 0,
  bm: 0,
  ks: { ...noTransform, ...place },
  shapes: [
    {
      ty: 'gr',
      it: [
        ...shapes,
        {
          ty: 'tr',
          ...noTransform,
          p: staticValue([0, 0]),
          a: staticValue([0, 0]),
          s: staticValue([100, 100]),
        },
      ],
    },
  ],
});

/** A filled shape, centred at the layer's position. */
export const layer = (shape: object, colour: Colour, place: object, end: number) =>
  shapeLayer(
    [shape, { ty: 'fl', c: staticValue([...colour, 1]), o: staticValue(100), r: 1 }],
    place,
    end,
  );

/** A line with round ends. `length` is its visible part in percent. */
export const line = (
  points: readonly Numbers[],
  { colour, width, length }: { colour: Colour; width: number; length: object },
  place: object,
  end: number,
) => {
  // A new array for each side, since Lottie players modify them.
  const straight = () => points.map(() => [0, 0]);
  const path = { ty: 'sh', ks: staticValue({ i: straight(), o: straight(), v: points, c: false }) };
  const trim = { ty: 'tm', s: staticValue(0), e: length, o: staticValue(0), m: 1 };
  const ink = {
    ty: 'st',
    c: staticValue([...colour, 1]),
    o: staticValue(100),
    w: staticValue(width),
    lc: 2,
    lj: 2,
  };
  return shapeLayer([path, trim, ink], place, end);
};

/** A complete document. The first layer is the topmost. */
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
  p: staticValue([0, 0]),
  s: staticValue([diameter, diameter]),
});

export const bar = (width: number, height: number) => ({
  ty: 'rc',
  p: staticValue([0, 0]),
  s: staticValue([width, height]),
  r: staticValue(width / 2),
});

export const star = (points: number, outer: number, inner: number) => ({
  ty: 'sr',
  sy: 1,
  p: staticValue([0, 0]),
  r: staticValue(0),
  pt: staticValue(points),
  or: staticValue(outer),
  ir: staticValue(inner),
  os: staticValue(0),
  is: staticValue(0),
});
