import {
  animation,
  bar,
  circle,
  easeOut,
  keyframes,
  layer,
  toLottieColour,
  type Numbers,
} from './lottieShapes';

const END = 90;
const size = { w: 390, h: 844 };
const tones = ['#fed301', '#00ce22', '#8aa8ff', '#f96e6e', '#b80ad4'].map(toLottieColour);

/** A pseudo-random number from 0 to 1, the same at each start. */
const scatter = (index: number, kind: number): number => {
  const far = Math.sin(index * 127.1 + kind * 311.7) * 43758.5453;
  return far - Math.floor(far);
};

export const celebrationAnimation = animation(
  size,
  END,
  Array.from({ length: 56 }, (_, index) => {
    const x = scatter(index, 1) * size.w;
    const from: Numbers = [x, -20, 0];
    const to: Numbers = [x + 60 * scatter(index, 4) - 30, scatter(index, 2) * size.h, 0];
    const begin = Math.round(scatter(index, 5) * 12);
    return layer(
      index % 3 ? bar(5, 10) : circle(6),
      tones[index % tones.length]!,
      {
        p: keyframes([begin, from, easeOut], [begin + 36, to]),
        r: keyframes([begin, [0]], [END, [720 * scatter(index, 3) - 360]]),
        o: keyframes([0, [100]], [60, [100]], [END, [0]]),
      },
      END,
    );
  }),
);
