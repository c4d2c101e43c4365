import {
  animation,
  circle,
  keyframes,
  layer,
  line,
  staticValue,
  toLottieColour,
} from '../../../ui/animations/lottieShapes';

const yellow = toLottieColour('#FFD23F');
const dark = toLottieColour('#3A2A00');
const end = 30;

const at = (x: number, y: number) => ({ p: staticValue([x, y, 0]) });
const eye = (x: number) =>
  layer(
    circle(9),
    dark,
    {
      ...at(x, 42),
      s: keyframes([0, [100, 100, 100]], [12, [100, 20, 100]], [20, [100, 100, 100]]),
    },
    end,
  );

export const emptyFaceAnimation = animation({ w: 100, h: 100 }, end, [
  eye(36),
  eye(64),
  line(
    [
      [-18, -4],
      [-9, 5],
      [0, 8],
      [9, 5],
      [18, -4],
    ],
    { colour: dark, width: 5, length: staticValue(100) },
    at(50, 62),
    end,
  ),
  layer(circle(84), yellow, at(50, 50), end),
]);
