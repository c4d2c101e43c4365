import {
  animation,
  circle,
  layer,
  line,
  move,
  slowing,
  speeding,
  still,
  toColour,
} from '../../../../ui/lottieShapes';

const END = 90;
const arrow = [
  [-90, -45],
  [0, 45],
  [90, -45],
];

/** An arrow that falls through a blue disc, again and again. */
export const scrollDownHint = {
  ...animation({ w: 512, h: 512 }, END, [
    line(
      arrow,
      { colour: toColour('#ffffff'), width: 44, length: still(100) },
      {
        p: move(
          [0, [256, -120, 0], slowing],
          [30, [256, 256, 0]],
          [60, [256, 256, 0], speeding],
          [END, [256, 632, 0]],
        ),
      },
      END,
    ),
    layer(circle(512), toColour('#0041ff'), { p: still([256, 256, 0]) }, END),
  ]),
  fr: 30,
};
