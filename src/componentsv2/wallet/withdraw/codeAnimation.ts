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
} from '../../../ui/animations/lottieShapes';

const END = 120;

const rounded = (width: number, height: number, radius: number) => ({
  ...bar(width, height),
  r: staticValue(radius),
});

/** Positions in the list of layers, for `parent`. */
const CARD = 6;
const PHONE = 9;

/** Everything on the card fades out with it. */
const fade = { o: keyframes([113, [100]], [END, [0]]) };

/** A line that grows from its left end. */
const text = (y: number, width: number, from: number, colour: string) => ({
  ...layer(
    bar(width, 30),
    toLottieColour(colour),
    {
      ...fade,
      p: staticValue([-40, y, 0]),
      a: staticValue([-width / 2, 0, 0]),
      s: keyframes([from, [0, 100, 100], easeOut], [from + 20, [100, 100, 100]]),
    },
    END,
  ),
  parent: CARD,
});

const popped = {
  ...fade,
  p: staticValue([-170, 0, 0]),
  s: keyframes([23, [0, 0, 100], easeOut], [36, [120, 120, 100], easeOut], [43, [100, 100, 100]]),
};

/** A phone that shakes and shows a message with the code. */
export const codeAnimation = {
  ...animation({ w: 936, h: 936 }, END, [
    text(-56, 240, 35, '#8aa8ff'),
    text(0, 190, 42, '#dce6ff'),
    text(56, 130, 49, '#dce6ff'),
    {
      ...line(
        [
          [-28, 2],
          [-8, 22],
          [30, -20],
        ],
        { colour: toLottieColour('#07003d'), width: 17, length: staticValue(100) },
        popped,
        END,
      ),
      parent: CARD,
    },
    { ...layer(circle(136), toLottieColour('#fed301'), popped, END), parent: CARD },
    {
      ...layer(
        rounded(560, 230, 48),
        toLottieColour('#ffffff'),
        {
          p: keyframes([11, [0, 250, 0], easeOut], [25, [0, -20, 0]]),
          s: keyframes(
            [50, [100, 100, 100], easeOut],
            [79, [151, 151, 100], easeOut],
            [109, [100, 100, 100]],
          ),
          o: keyframes([11, [0]], [24, [100]], [113, [100]], [END, [0]]),
        },
        END,
      ),
      parent: PHONE,
    },
    {
      ...layer(bar(130, 26), toLottieColour('#5b7fe8'), { p: staticValue([0, -310, 0]) }, END),
      parent: PHONE,
    },
    {
      ...layer(
        rounded(346, 692, 46),
        toLottieColour('#0e1527'),
        { p: staticValue([0, 0, 0]) },
        END,
      ),
      parent: PHONE,
    },
    layer(
      rounded(390, 736, 66),
      toLottieColour('#5b7fe8'),
      {
        p: keyframes(
          [0, [468, 468, 0], easeOut],
          [11, [468, 450, 0]],
          [109, [468, 450, 0], easeOut],
          [END, [468, 468, 0]],
        ),
        r: keyframes([10, [0]], [13, [2]], [17, [-2]], [21, [2]], [24, [-2]], [27, [0]]),
      },
      END,
    ),
    layer(
      { ...circle(1), s: staticValue([520, 60]) },
      toLottieColour('#1b1e2e'),
      { p: staticValue([468, 880, 0]) },
      END,
    ),
  ]),
  fr: 30,
};
