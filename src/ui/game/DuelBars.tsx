import { StyleSheet, View } from 'react-native';

import { AnimatedProgressBar } from '../AnimatedProgressBar';
import { palette } from '../theme/palette';

interface DuelBarsProps {
  left: number;
  right: number;
  /** The length of both bars if both values are 0, in percent. */
  emptyPercentage?: number;
}

/** Compares two values with bars that grow from the middle. The longer one is green. */
export function DuelBars({ left, right, emptyPercentage = 0 }: DuelBarsProps) {
  const percentageOf = (figure: number) =>
    left + right > 0 ? (100 * figure) / (left + right) : emptyPercentage;
  return (
    <View style={styles.bars}>
      <View style={[styles.half, styles.leftwards]}>
        <AnimatedProgressBar
          progress={percentageOf(left)}
          progressStyle={styles.bar}
          isUserStatsMore={left > right}
        />
      </View>
      <View style={styles.divider} />
      <View style={styles.half}>
        <AnimatedProgressBar
          progress={percentageOf(right)}
          progressStyle={styles.bar}
          isUserStatsMore={right > left}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { width: palette.windowWidth - 160, flexDirection: 'row', alignItems: 'center' },
  half: {
    width: '47%',
    height: 6,
    borderRadius: 3,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  leftwards: { alignItems: 'flex-end' },
  bar: { height: 6, borderRadius: 3 },
  divider: { width: '2%', height: 11, marginHorizontal: '2%', backgroundColor: '#27456B' },
});
