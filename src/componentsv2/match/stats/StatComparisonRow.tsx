import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimatedProgressBar } from '../../../ui/AnimatedProgressBar';
import { bold, tabular } from '../../../ui/fonts';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';
import type { StatComparison } from './matchStats';

/** The figures of both teams, and bars that grow from the middle: the longer one is green. */
export const StatComparisonRow = memo(function StatComparisonRow(props: StatComparison) {
  const { type, team1data: left, team2data: right } = props;
  const isPossession = type === 'Possession';
  const partOf = (figure: number) => (left + right > 0 ? (100 * figure) / (left + right) : 0);
  return (
    <View style={styles.row}>
      <View style={styles.figures}>
        <TextView style={styles.figure}>{isPossession ? `${left}%` : left}</TextView>
        <View style={styles.type}>
          <TextView opacity={0.8} truncate lineHeight={20}>
            {type}
          </TextView>
        </View>
        <TextView style={styles.figure}>{isPossession ? `${right} %` : `${right} `}</TextView>
      </View>
      <View style={styles.bars}>
        <View style={[styles.half, styles.leftwards]}>
          <AnimatedProgressBar
            progress={partOf(left)}
            progressStyle={styles.bar}
            isUserStatsMore={left > right}
          />
        </View>
        <View style={styles.divider} />
        <View style={styles.half}>
          <AnimatedProgressBar
            progress={partOf(right)}
            progressStyle={styles.bar}
            isUserStatsMore={right > left}
          />
        </View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 4 },
  figures: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
  figure: {
    ...tabular,
    width: 64,
    fontFamily: bold,
    fontSize: 18,
    lineHeight: 24,
    textAlign: 'center',
  },
  type: {
    width: 0.4 * palette.windowWidth,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: palette.darkforeground,
  },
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
