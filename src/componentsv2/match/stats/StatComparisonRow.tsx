/*
 * Shows one statistic as two figures with its name between them and a pair of bars below. The
 * values arrive ready to display, and `DuelBars` receives the same two numbers.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { DuelBars } from '../../../ui/game/DuelBars';
import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import type { StatComparison } from './matchStats';

/** Compares a figure of both teams. The longer bar is green. */
export const StatComparisonRow = memo(function StatComparisonRow(props: StatComparison) {
  // `MatchStats` spreads each row into props, so memo compares the name and the two numbers. Rows
  // that are rebuilt with equal values do not render again.
  const { type, team1data: left, team2data: right } = props;
  // Possession is the one figure shown as a percentage.
  const isPossession = type === 'Possession';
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
      <DuelBars left={left} right={right} />
    </View>
  );
});

/**
 * In a window 360 wide, the name takes 144 and the two figures 128. The page and card padding
 * leave 320, so 48 remain as space between them.
 */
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
});
