import {
  animation,
  circle,
  easeIn,
  easeOut,
  keyframes,
  layer,
  line,
  staticValue,
  toLottieColour,
} from '../../../../ui/animations/lottieShapes';

const END_FRAME = 90;
const arrow = [
  [-90, -45],
  [0, 45],
  [90, -45],
];

/** A looping Lottie animation: an arrow falls through a blue disc. */
export const scrollDownHint = {
  ...animation({ w: 512, h: 512 }, END_FRAME, [
    line(
      arrow,
      { colour: toLottieColour('#ffffff'), width: 44, length: staticValue(100) },
      {
        p: keyframes(
          [0, [256, -120, 0], easeOut],
          [30, [256, 256, 0]],
          [60, [256, 256, 0], easeIn],
          [END_FRAME, [256, 632, 0]],
        ),
      },
      END_FRAME,
    ),
    layer(circle(512), toLottieColour('#0041ff'), { p: staticValue([256, 256, 0]) }, END_FRAME),
  ]),
  fr: 30,
  // Phones without animations show this frame. The last one, their default, has no arrow.
  markers: [{ cm: 'reduced motion', tm: 45, dr: 0 }],
};
