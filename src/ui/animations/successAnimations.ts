import {
  animation,
  bar,
  circle,
  easeOut,
  keyframes,
  layer,
  line,
  staticValue,
  toLottieColour,
} from './lottieShapes';

const END = 40;
const tones = ['#fed301', '#8aa8ff', '#00ce22', '#f96e6e'].map(toLottieColour);
const green = toLottieColour('#17be1b');
const white = toLottieColour('#ffffff');

const grown = (from: number, size = 100) => ({
  s: keyframes(
    [from, [0, 0, 100], easeOut],
    [from + 8, [size * 1.15, size * 1.15, 100], easeOut],
    [from + 12, [size, size, 100]],
  ),
});

const pointAround = (turn: number, distance: number) => {
  const angle = turn * 2 * Math.PI;
  return [300 + distance * Math.sin(angle), 300 - distance * Math.cos(angle), 0];
};

/** Moves from the middle to its place and stays there. */
const spark = (shape: object, index: number, turn: number, distance: number) =>
  layer(
    shape,
    tones[index % tones.length]!,
    {
      p: keyframes([4, pointAround(turn, 60), easeOut], [20, pointAround(turn, distance)]),
      o: keyframes([4, [0]], [8, [100]]),
      r: staticValue(turn * 360),
    },
    END,
  );

/** False for the space below the middle, where the text is. */
const isFree = (turn: number) => Math.abs(turn - 0.5) > 0.12;

/** Evenly spaced angles, in turns from 0 to 1. */
const turns = (count: number, first = 0) =>
  Array.from({ length: count }, (_, index) => first + index / count).filter(isFree);

/** Rays and confetti around the tick. */
export const burstAnimation = animation({ w: 600, h: 600 }, END, [
  ...turns(14).map((turn, index) =>
    spark(index % 2 ? bar(8, 24) : bar(6, 44), index, turn, index % 2 ? 196 : 214),
  ),
  ...turns(18, 0.03).map((turn, index) =>
    spark(index % 3 ? bar(7, 14) : circle(11), index + 1, turn, 230 + ((index * 37) % 60)),
  ),
]);

const middle = { p: staticValue([150, 150, 0]) };

const disc = (diameter: number, opacity: number, from: number) =>
  layer(circle(diameter), green, { ...middle, ...grown(from), o: staticValue(opacity) }, END);

export const tickAnimation = animation({ w: 300, h: 300 }, END, [
  line(
    [
      [-36, 2],
      [-11, 27],
      [37, -25],
    ],
    { colour: white, width: 14, length: keyframes([10, [0], easeOut], [20, [100]]) },
    // The round end of the line would be visible before the line starts.
    { ...middle, o: keyframes([10, [0]], [11, [100]]) },
    END,
  ),
  disc(160, 100, 0),
  disc(224, 20, 3),
  disc(260, 10, 6),
]);
