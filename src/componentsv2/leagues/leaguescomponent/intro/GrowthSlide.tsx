import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import type { League } from '../../../../core/records/league';
import { Button } from '../../../../ui/Button';
import { useInsets } from '../../../../ui/hooks/useInsets';
import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { ElasticSample } from './ElasticSample';

interface Slide {
  bubble: string;
  /** Colours the bubble green. */
  isGain?: boolean;
  league: League;
  text: ReactNode;
}

const elastic = {
  league_type: 'pyramid',
  entry_fee: 49,
  max_limit: 50,
  winning_amount: 2082,
};
const splitup = { is_expandable: true, isConfirmed: true, multipleEntries: 6, totalWinners: 15 };

export const growthSlides: readonly Slide[] = [
  {
    bubble: 'Win X',
    league: { ...elastic, total_count: 27, winning_amount_splitup: splitup },
    text: (
      <>
        <Line>All Elastic league</Line>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
          <Line>has</Line>
          <Highlighted delay={0}>minimum</Highlighted>
        </View>
        <Highlighted delay={1000}>fixed winning</Highlighted>
        <Line>amount</Line>
        <TextView light align="center" mt={8}>
          And all Elastic leagues are <TextView smallBold>Confirmed League</TextView> 😎
        </TextView>
      </>
    ),
  },
  {
    bubble: 'Unlimited',
    league: { ...elastic, total_count: 50, winning_amount_splitup: splitup },
    text: (
      <>
        <Caption>Guess what!?</Caption>
        <Line>And it can go</Line>
        <Highlighted delay={500}>upto Infinite</Highlighted>
        <TextView light align="center" mt={8}>
          Yes, it can go more than 1 crore or even 5 crore 🤑
        </TextView>
      </>
    ),
  },
  {
    bubble: '+XX% extra\nWinnings',
    isGain: true,
    league: {
      ...elastic,
      total_count: 70,
      winning_amount_splitup: {
        ...splitup,
        extraWinningsPercentage: 40,
        totalWinningAmount: 2915,
      },
    },
    text: (
      <>
        <Caption>Yes, You’re correct!</Caption>
        <Line>and also the</Line>
        <Highlighted delay={500}>winnings increase</Highlighted>
        <TextView light align="center" mt={8}>
          <TextView smallBold>Note:</TextView> Winners count will not increase but the winnings will
          be!
        </TextView>
      </>
    ),
  },
];

const popIn = {
  animationName: { from: { opacity: 0, transform: [{ scale: 0 }] } },
  animationDelay: 1000,
  animationDuration: 300,
  animationFillMode: 'both',
  animationTimingFunction: 'ease-out',
} as const;

const hidden = { opacity: 0, transform: [{ translateX: -10 }, { translateY: 20 }] };
const visible = { opacity: 1, transform: [{ translateX: 0 }, { translateY: 0 }] };

const showBriefly = {
  animationName: { '0%': hidden, '50%': visible, '100%': { ...visible, opacity: 0.4 } },
  animationDuration: 1500,
  animationFillMode: 'both',
} as const;

const riseIn = {
  animationName: { from: hidden, to: visible },
  animationDelay: 2500,
  animationDuration: 1500,
  animationFillMode: 'both',
} as const;

const createFadeIn = (delay: number) =>
  ({
    animationName: { from: { opacity: 0 } },
    animationDelay: 3000 + delay,
    animationDuration: 1000,
    animationFillMode: 'both',
  }) as const;

interface GrowthSlideProps extends Slide {
  number: number;
  /** Only for the last slide, which has a button. */
  onDone?: () => void;
}

/** The animation starts when the slide is mounted. */
export function GrowthSlide({ number, bubble, isGain, league, text, onDone }: GrowthSlideProps) {
  const isReducedMotion = useReducedMotion();
  const { top, bottom } = useInsets();
  return (
    <View style={[styles.slide, { paddingTop: top + 8, paddingBottom: bottom + 24 }]}>
      <TextView aria-hidden style={styles.number}>{`${number}.`}</TextView>
      <View style={styles.middle}>
        <Animated.View style={[styles.bubble, isGain && styles.gain, !isReducedMotion && popIn]}>
          <TextView style={[styles.word, isGain && styles.gainWord]}>{bubble}</TextView>
        </Animated.View>
        <Animated.View style={[styles.card, isReducedMotion ? styles.passed : showBriefly]}>
          <ElasticSample league={league} />
        </Animated.View>
      </View>
      <Animated.View style={[styles.text, !isReducedMotion && riseIn]}>{text}</Animated.View>
      {onDone && <Button primary label="Got it!😎" onPress={onDone} />}
    </View>
  );
}

function Caption({ children }: { children: string }) {
  return (
    <TextView textTransform="uppercase" style={styles.caption}>
      {children}
    </TextView>
  );
}

function Line({ children }: { children: string }) {
  return <TextView style={styles.line}>{children}</TextView>;
}

/** White text that gets a light background after the delay. */
function Highlighted({ delay, children }: { delay: number; children: string }) {
  const isReducedMotion = useReducedMotion();
  return (
    <View>
      <TextView style={styles.marked}>{children}</TextView>
      <Animated.View aria-hidden style={[styles.ground, !isReducedMotion && createFadeIn(delay)]}>
        <TextView style={[styles.marked, styles.dark]}>{children}</TextView>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { flex: 1, paddingHorizontal: 16 },
  number: {
    ...tabular,
    position: 'absolute',
    top: 24,
    left: 16,
    fontFamily: bold,
    fontSize: 140,
    lineHeight: 150,
    color: 'rgba(255, 255, 255, 0.08)',
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', marginBottom: 16 },
  card: { alignSelf: 'stretch', marginTop: -16 },
  passed: { opacity: 0.4 },
  bubble: {
    zIndex: 1,
    width: 160,
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 80,
    backgroundColor: palette.yellow,
  },
  gain: { backgroundColor: palette.secondary },
  word: { fontFamily: bold, fontSize: 26, lineHeight: 32, textAlign: 'center', color: palette.ink },
  gainWord: { fontSize: 22, lineHeight: 28 },
  text: { alignItems: 'center', gap: 8, marginBottom: 32 },
  caption: { letterSpacing: 3, color: palette.quiet },
  line: { fontSize: 28, lineHeight: 36 },
  marked: { paddingHorizontal: 8, fontFamily: bold, fontSize: 30, lineHeight: 42 },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 4, backgroundColor: '#F2F4FF' },
  dark: { color: '#000' },
});
