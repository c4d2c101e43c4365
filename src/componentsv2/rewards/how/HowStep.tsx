import { Image } from 'expo-image';
import { Animated, StyleSheet, View } from 'react-native';

import { stepArrows } from '../../../imagesv2/rewards/stepArrows';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { bold } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { getStepOffset, getTitleOpacity } from './stepAnimation';

interface Step {
  title: readonly string[];
  lines: readonly string[];
  picture: number;
  arrow: { width: number; height: number; left: number; top: number };
}

export const steps: readonly Step[] = [
  {
    title: ['Share your', 'favorite', 'meme'],
    lines: [
      'Swipe through our funny memes.',
      'Find one that you like.',
      'Share it anywhere. Your link goes with it.',
    ],
    picture: require('../../../imagesv2/rewards/step-meme.svg'),
    arrow: { width: 62, height: 62, left: 35, top: 290 },
  },
  {
    title: ['Get anyone', 'to click', 'your Link'],
    lines: [
      'Get your meme noticed.',
      'Ask people to open your link in its description.',
      'They download the app from there.',
    ],
    picture: require('../../../imagesv2/rewards/step-friend.svg'),
    arrow: { width: 55, height: 55, left: palette.screenWidth - 100, top: 320 },
  },
  {
    title: ['They play,', 'you earn'],
    lines: [
      'You earn for everything they do after their first install.',
      'There is no limit to the Glimmo that you can earn.',
      'You earn for 30 days after they sign up.',
    ],
    picture: require('../../../imagesv2/rewards/step-earn.svg'),
    arrow: { width: 20, height: 40, left: 90, top: 320 },
  },
];

interface HowStepProps {
  step: Step;
  index: number;
  /** The scroll position of the page. */
  offset: Animated.Value;
}

export function HowStep({ step, index, offset }: HowStepProps) {
  const isMirrored = index % 2 === 1;
  const side = isMirrored ? 'right' : 'left';
  const title = step.title.join('\n');
  return (
    <Animated.View
      style={[
        styles.step,
        { transform: [{ translateY: offset.interpolate(getStepOffset(index)) }] },
      ]}
    >
      <View style={[styles.head, isMirrored && styles.mirrored]}>
        <TextView smallBold style={styles.number}>
          {index + 1}
        </TextView>
        <View>
          <TextView align={side} accessibilityRole="header" style={styles.title}>
            {title}
          </TextView>
          <Animated.View
            aria-hidden
            style={[
              StyleSheet.absoluteFill,
              { opacity: offset.interpolate(getTitleOpacity(index)) },
            ]}
          >
            <TextView align={side} style={[styles.title, styles.green]}>
              {title}
            </TextView>
          </Animated.View>
        </View>
      </View>
      <View style={[styles.row, isMirrored && styles.mirrored]}>
        <View style={styles.texts}>
          <TextView align={side} opacity={0.8}>
            {step.lines.join('\n\n')}
          </TextView>
        </View>
        <Image source={step.picture} contentFit="contain" style={styles.picture} />
      </View>
      <SvgDrawing
        svg={stepArrows[index]}
        width={step.arrow.width}
        height={step.arrow.height}
        style={{ position: 'absolute', left: step.arrow.left, top: step.arrow.top }}
      />
    </Animated.View>
  );
}

/** Leaves enough width for the texts, so that they end above the arrow. */
const IMAGE_SIZE = palette.screenWidth < 360 ? 120 : 150;

const styles = StyleSheet.create({
  // The arrow is at the lower end.
  step: { minHeight: 370, paddingHorizontal: 22 },
  head: { flexDirection: 'row', gap: 8 },
  mirrored: { flexDirection: 'row-reverse' },
  number: { color: palette.buttonGreen },
  title: { fontFamily: bold, fontSize: 46, lineHeight: 46 },
  green: { color: palette.buttonGreen },
  row: {
    width: palette.screenWidth - 44,
    minHeight: 220,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingTop: 12,
  },
  texts: { maxWidth: palette.screenWidth - 70 - IMAGE_SIZE, flexShrink: 1 },
  picture: { width: IMAGE_SIZE, height: IMAGE_SIZE },
});
