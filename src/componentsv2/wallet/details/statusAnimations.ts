import {
  animation,
  circle,
  easeOut,
  keyframes,
  layer,
  line,
  staticValue,
  toLottieColour,
} from '../../../ui/animations/lottieShapes';

const white = toLottieColour('#ffffff');
const amber = toLottieColour('#f8aa1f');
const red = toLottieColour('#f25555');

/** Returns a point on a circle. `turn` starts at the top, and 1 is a whole circle. */
const getCirclePoint = (radius: number, turn: number) => [
  radius * Math.sin(2 * Math.PI * turn),
  -radius * Math.cos(2 * Math.PI * turn),
];
const arc = (radius: number, from: number, to: number) =>
  Array.from({ length: 41 }, (_, index) =>
    getCirclePoint(radius, from + ((to - from) * index) / 40),
  );

const growScale = (from: number, to: number) => ({
  s: keyframes([from, [0, 0, 100], easeOut], [to, [100, 100, 100]]),
});
const appearAt = (frame: number) => ({ o: keyframes([frame - 1, [0]], [frame, [100]]) });

function pending() {
  const END = 72;
  const middle = { p: staticValue([53, 53, 0]) };
  const whole = staticValue(100);
  const hand = (length: number, turning: object) =>
    line(
      [
        [0, 0],
        [0, -length],
      ],
      { colour: white, width: 7, length: whole },
      { ...middle, ...appearAt(22), ...turning },
      END,
    );
  const drawn = keyframes([0, [0]], [16, [100]]);
  return {
    ...animation({ w: 106, h: 106 }, END, [
      hand(21, {}),
      hand(17, { r: keyframes([22, [0]], [END, [480]]) }),
      layer(circle(73), amber, { ...middle, ...growScale(16, 22) }, END),
      line(arc(47, 0, 1), { colour: amber, width: 5, length: drawn }, middle, END),
    ]),
    fr: 24,
  };
}

/** A clock. */
export const pendingAnimation = pending();

function failed() {
  const END = 162;
  const eye = (x: number) =>
    layer(
      circle(7),
      white,
      {
        p: staticValue([x, 32, 0]),
        s: keyframes(
          [35, [100, 100, 100]],
          [47, [100, 140, 100]],
          [120, [100, 140, 100]],
          [131, [100, 110, 100]],
        ),
      },
      END,
    );
  const breath = keyframes(
    [47, [100, 100, 100], easeOut],
    [83, [86, 86, 100], easeOut],
    [120, [100, 100, 100]],
  );
  const middle = { p: staticValue([36, 36, 0]) };
  return {
    ...animation({ w: 72, h: 72 }, END, [
      eye(27.5),
      eye(44.5),
      line(
        arc(11, -0.17, 0.17),
        { colour: white, width: 4, length: keyframes([44, [0], easeOut], [56, [100]]) },
        { p: staticValue([36, 57, 0]), ...appearAt(44) },
        END,
      ),
      layer(circle(51), red, { ...middle, s: breath }, END),
      layer(circle(67), white, { ...middle, o: staticValue(16) }, END),
    ]),
    fr: 30,
  };
}

/** A face that becomes sad. */
export const failedAnimation = failed();

function success() {
  const END = 40;
  const middle = { p: staticValue([42.5, 47.5, 0]) };
  const tones = ['#fed301', '#8aa8ff', '#ffffff'].map(toLottieColour);
  const spark = (index: number) => {
    const place = (distance: number) => {
      const [x = 0, y = 0] = getCirclePoint(distance, index / 10);
      return [42.5 + x, 47.5 + y, 0];
    };
    return layer(
      circle(index % 2 ? 4 : 3),
      tones[index % tones.length]!,
      {
        p: keyframes([8, place(24), easeOut], [26, place(40)]),
        o: keyframes([8, [100]], [24, [100]], [36, [0]]),
      },
      END,
    );
  };
  return animation({ w: 85, h: 95 }, END, [
    line(
      [
        [-9.5, 0.5],
        [-3, 7],
        [9.5, -6.5],
      ],
      {
        colour: toLottieColour('#2f8a45'),
        width: 5,
        length: keyframes([12, [0], easeOut], [22, [100]]),
      },
      { ...middle, ...appearAt(12) },
      END,
    ),
    layer(circle(44), white, { ...middle, ...growScale(0, 10) }, END),
    layer(circle(58), white, { ...middle, ...growScale(3, 14), o: staticValue(20) }, END),
    ...Array.from({ length: 10 }, (_, index) => spark(index)),
  ]);
}

/** A tick with sparks around it. */
export const successAnimation = success();

function waiting() {
  const END = 30;
  const dot = (index: number) => {
    const x = 36 + 24 * index;
    const start = 4 * index;
    return layer(
      circle(12),
      toLottieColour('#8aa8ff'),
      {
        p: keyframes(
          [start, [x, 46, 0], easeOut],
          [start + 6, [x, 30, 0], easeOut],
          [start + 12, [x, 46, 0]],
        ),
      },
      END,
    );
  };
  return animation({ w: 120, h: 80 }, END, [0, 1, 2].map(dot));
}

/** Typing dots. */
export const waitingAnimation = waiting();
