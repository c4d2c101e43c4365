import {
  animation,
  bar,
  circle,
  easeOut,
  keyframes,
  layer,
  star,
  staticValue,
  toLottieColour,
} from '../../../ui/animations/lottieShapes';

const START = 28;
const END = 51;
const middle = [120, 107, 0];

/** Grows to more than 100%, then shrinks back. */
const pop = (from: number) => ({
  s: keyframes(
    [from, [0, 0, 100], easeOut],
    [from + 9, [118, 118, 100], easeOut],
    [from + 14, [94, 94, 100], easeOut],
    [from + 18, [100, 100, 100]],
  ),
});
const white = toLottieColour('#ffffff');

/** A burst with an exclamation mark. */
export const failureAnimation = animation(
  { w: 240, h: 214 },
  END,
  [
    layer(bar(16, 48), white, { p: staticValue([120, 93, 0]), ...pop(START + 3) }, END),
    layer(circle(17), white, { p: staticValue([120, 136, 0]), ...pop(START + 4) }, END),
    layer(
      star(10, 72, 54),
      toLottieColour('#da3f3f'),
      { p: staticValue(middle), ...pop(START + 2) },
      END,
    ),
    layer(
      star(10, 105, 76),
      toLottieColour('#f96e6e'),
      { p: staticValue(middle), ...pop(START) },
      END,
    ),
  ],
  START,
);
