import {
  bar,
  circle,
  easeIn,
  easeOut,
  keyframes,
  layer,
  noTransform,
  staticValue,
  type Colour,
  type Step,
} from './lottieShapes';

const white: Colour = [1, 1, 1];
const blue: Colour = [0, 65 / 255, 1];
const orange: Colour = [248 / 255, 170 / 255, 31 / 255];

function balls(colour: Colour) {
  const size = { w: 300, h: 169 };
  const roll = {
    p: keyframes([0, [34, 84, 0]], [60, [266, 84, 0]]),
    s: keyframes([0, [0, 0, 100]], [30, [100, 100, 100]], [60, [0, 0, 100]]),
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
    ks: { ...noTransform, p: staticValue([0, 0, 0]) },
  });

  // Frame 48 looks like frame 30, so the frames between them can be looped.
  return {
    v: '5.1.3',
    nm: 'Final Loop',
    fr: 29.97,
    ip: 30,
    op: 48,
    ...size,
    ddd: 0,
    assets: [{ id: 'comp_5', layers: [layer(circle(65.4), colour, roll, 60)] }],
    layers: [-18, 0, 18, 36].map(copy),
  };
}

export const loaderAnimation = balls(white);

export const tertiaryLoaderAnimation = balls(blue);

function stumps() {
  const end = 60;
  const hops = [0, 15, 30, 45];
  const ball = {
    p: {
      s: true,
      x: keyframes([0, [80]], [30, [140]], [end, [80]]),
      y: keyframes(
        ...hops.flatMap((frame): Step[] => [
          [frame, [76], easeOut],
          [frame + 7.5, [44], easeIn],
        ]),
        [end, [76]],
      ),
    },
  };
  /** Moves down a little when the ball lands on it. */
  const stump = (x: number, ...landings: number[]) => {
    const dips = landings.flatMap((frame): Step[] => [
      [frame, [x, 128, 0], easeOut],
      [frame + 3, [x, 134, 0], easeIn],
      [frame + 9, [x, 128, 0]],
    ]);
    return layer(bar(12, 76), white, { p: keyframes(...dips) }, end);
  };

  return {
    v: '5.1.3',
    nm: 'Stumps',
    fr: 30,
    ip: 0,
    op: end,
    w: 220,
    h: 220,
    ddd: 0,
    assets: [],
    layers: [
      layer(circle(24), orange, ball, end),
      stump(80, 0),
      stump(110, 15, 45),
      stump(140, 30),
    ].map((each, index) => ({ ...each, ind: index + 1 })),
  };
}

export const screenLoaderAnimation = stumps();
