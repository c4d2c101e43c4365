import {
  animation,
  bar,
  circle,
  layer,
  move,
  slowing,
  star,
  still,
  toColour,
} from '../../../ui/lottieShapes';

const START = 28;
const END = 51;
const middle = [120, 107, 0];

/** Grows beyond its size and settles. */
const pop = (from: number) => ({
  s: move(
    [from, [0, 0, 100], slowing],
    [from + 9, [118, 118, 100], slowing],
    [from + 14, [94, 94, 100], slowing],
    [from + 18, [100, 100, 100]],
  ),
});
const white = toColour('#ffffff');

/** "after_ohno": a burst with an exclamation mark. */
export const failureAnimation = animation(
  { w: 240, h: 214 },
  END,
  [
    layer(bar(16, 48), white, { p: still([120, 93, 0]), ...pop(START + 3) }, END),
    layer(circle(17), white, { p: still([120, 136, 0]), ...pop(START + 4) }, END),
    layer(star(10, 72, 54), toColour('#da3f3f'), { p: still(middle), ...pop(START + 2) }, END),
    layer(star(10, 105, 76), toColour('#f96e6e'), { p: still(middle), ...pop(START) }, END),
  ],
  START,
);
