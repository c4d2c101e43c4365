type Point = readonly [x: number, y: number];

/** The reactions to chat messages. Coordinates are from 0 to 100. */
// prettier-ignore
const shapes: readonly { colour: string; points: readonly Point[] }[] = [
  // Heart, star, bolt, tick, arrow up, gem.
  {
    colour: '#ff4d6d',
    points: [
      [50, 88], [12, 50], [10, 30], [22, 16], [38, 16], [50, 30], [62, 16], [78, 16], [90, 30], [88, 50],
    ],
  },
  {
    colour: '#ffd23f',
    points: [
      [50, 8], [61, 38], [93, 38], [67, 57], [77, 88], [50, 69], [23, 88], [33, 57], [7, 38], [39, 38],
    ],
  },
  { colour: '#ff9f1c', points: [[58, 6], [20, 56], [46, 56], [38, 94], [80, 40], [54, 40]] },
  { colour: '#2ec4b6', points: [[14, 52], [28, 38], [44, 54], [74, 20], [88, 34], [44, 80]] },
  { colour: '#5b8cff', points: [[50, 10], [88, 52], [64, 52], [64, 90], [36, 90], [36, 52], [12, 52]] },
  { colour: '#b388ff', points: [[28, 18], [72, 18], [92, 42], [50, 88], [8, 42]] },
];

const toRgb = (colour: string): number[] =>
  [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16) / 255);

export const reactionCatalogue = (url: string) => ({
  reactions: shapes.map((_, index) => ({
    reactionId: index + 1,
    url: `${url}/${index + 1}.svg`,
    jsonURL: `${url}/${index + 1}.json`,
  })),
});

export function reactionPicture(id: number): string | null {
  const shape = shapes[id - 1];
  return (
    (shape &&
      `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 100 100"><path d="M${shape.points.join('L')}Z" fill="${shape.colour}" stroke="${shape.colour}" stroke-width="6" stroke-linejoin="round"/></svg>`) ??
    null
  );
}

/** The reaction as a Lottie animation that grows once. */
export function reactionAnimation(id: number): object | null {
  const shape = shapes[id - 1];
  if (!shape) return null;
  const still = <Value>(k: Value) => ({ a: 0, k });
  const key = (t: number, size: number) => ({
    t,
    s: [size, size, 100],
    i: { x: [0.4, 0.4, 0.4], y: [1, 1, 1] },
    o: { x: [0.3, 0.3, 0.3], y: [0, 0, 0] },
  });
  const corners = shape.points.map(([x, y]) => [x - 50, y - 50]);
  const flat = corners.map(() => [0, 0]);
  const middle = still([50, 50, 0]);
  return {
    v: '5.7.0',
    fr: 30,
    ip: 0,
    op: 30,
    w: 100,
    h: 100,
    nm: 'reaction',
    ddd: 0,
    assets: [],
    layers: [
      {
        ddd: 0,
        ind: 1,
        ty: 4,
        nm: 'sign',
        sr: 1,
        ks: {
          o: still(100),
          r: still(0),
          p: middle,
          a: still([0, 0, 0]),
          s: { a: 1, k: [key(0, 60), key(12, 96), key(22, 84), key(30, 88)] },
        },
        ao: 0,
        shapes: [
          { ty: 'sh', ks: still({ i: flat, o: flat, v: corners, c: true }) },
          { ty: 'fl', c: still([...toRgb(shape.colour), 1]), o: still(100), r: 1 },
        ],
        ip: 0,
        op: 30,
        st: 0,
        bm: 0,
      },
    ],
  };
}
