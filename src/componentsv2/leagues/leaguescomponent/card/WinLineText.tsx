import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Drawing } from '../../../../ui/Drawing';
import { TextView } from '../../../../ui/TextView';
import { cardStyles } from './cardStyles';
import type { WinLine } from './leagueLabels';

export function WinLineText({ text, struck, adjusted, isRising }: WinLine) {
  return (
    <View style={cardStyles.prize}>
      <TextView style={cardStyles.amount}>{text}</TextView>
      {!!struck && (
        <TextView strikethrough style={cardStyles.old}>
          {struck}
        </TextView>
      )}
      {!!adjusted && <TextView style={[cardStyles.amount, cardStyles.now]}>{adjusted}</TextView>}
      {isRising && <RisingArrow />}
    </View>
  );
}

const arrow =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 16"><path d="M8 13V3M4 7l4-4 4 4" fill="none" stroke="#00ce22" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/></svg>';

/** Comes from below, stays for a while and leaves through the top. */
const rises = {
  animationName: {
    '0%': { transform: [{ translateY: 14 }] },
    '21%': { transform: [{ translateY: 0 }] },
    '81%': { transform: [{ translateY: 0 }] },
    '97%': { transform: [{ translateY: -14 }] },
    '100%': { transform: [{ translateY: -14 }] },
  },
  animationDuration: 4000,
  animationIterationCount: 'infinite',
} as const;

/** The prize goes on growing. */
const RisingArrow = () => (
  <View aria-hidden style={styles.arrow}>
    <Animated.View style={!useReducedMotion() && rises}>
      <Drawing svg={arrow} width={16} height={16} />
    </Animated.View>
  </View>
);

const styles = StyleSheet.create({
  arrow: { width: 16, height: 16, overflow: 'hidden', opacity: 0.8 },
});
