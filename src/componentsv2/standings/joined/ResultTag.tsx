import { StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import type { Result } from './leagueResults';

interface ResultTagProps extends Result {
  /** True if the value is a winning rank. */
  isPaid?: boolean;
}

const tagColors = {
  Refunded: { color: '#EF7048', backgroundColor: 'rgba(218, 87, 47, 0.16)' },
  Rank: { color: '#fff', backgroundColor: palette.lightforeground },
  Won: { color: '#E6E11C', backgroundColor: 'rgba(230, 225, 28, 0.12)' },
} as const;
const paidRank = { color: palette.secondary, backgroundColor: 'rgba(0, 206, 34, 0.12)' };

export function ResultTag({ label, value, isPaid }: ResultTagProps) {
  const { color, backgroundColor } = isPaid && label === 'Rank' ? paidRank : tagColors[label];
  return (
    <View style={[styles.tag, { backgroundColor }]}>
      <TextView extraSmallLight>{label}</TextView>
      <TextView style={[styles.value, { color }]}>{value}</TextView>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    borderRadius: 4,
  },
  value: { ...tabular, fontFamily: bold },
});
