import {
  animation,
  bar,
  circle,
  easeIn,
  easeOut,
  keyframes,
  layer,
  toLottieColour,
} from '../../../ui/animations/lottieShapes';

const END = 45;
const tones = ['#fed301', '#8aa8ff', '#00ce22', '#f96e6e'].map(toLottieColour);

/** Where each piece flies to, from the middle of the lower edge. */
const places = [
  [30, 60],
  [64, 34],
  [96, 18],
  [130, 44],
  [262, 40],
  [292, 20],
  [340, 36],
  [360, 70],
  [16, 86],
  [52, 98],
  [334, 94],
  [80, 66],
] as const;

/** Confetti on both sides of a text. */
export const confettiAnimation = animation(
  { w: 390, h: 140 },
  END,
  places.map(([x, y], index) =>
    layer(
      index % 3 ? bar(6, 11) : circle(8),
      tones[index % tones.length]!,
      {
        p: keyframes([0, [195, 120, 0], easeOut], [14, [x, y, 0], easeIn], [END, [x, y + 40, 0]]),
        r: keyframes([0, [0]], [END, [index % 2 ? 300 : -240]]),
        o: keyframes([0, [100]], [28, [100]], [END, [0]]),
      },
      END,
    ),
  ),
);
