import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextView } from '../../../../ui/TextView';
import { bold, tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';

interface WinnersTileProps {
  /** The number of winners, or their share: "60%". */
  count: number | string;
  children?: ReactNode;
}

export const WinnersTile = ({ count, children }: WinnersTileProps) => (
  <View style={styles.tile}>
    <View style={styles.line}>
      <Podium />
      <TextView style={styles.count}>{count}</TextView>
    </View>
    <TextView style={styles.word}>Winners</TextView>
    {children}
  </View>
);

/** Made of views, since images would load later and hundreds of cards show it. */
const Podium = memo(() => (
  <View style={styles.podium}>
    <View style={[styles.step, styles.second]} />
    <View style={[styles.step, styles.first]} />
    <View style={[styles.step, styles.third]} />
  </View>
));

const styles = StyleSheet.create({
  // The content is narrower than the tile, so a negative margin wastes no space.
  tile: { minWidth: 54, alignItems: 'center', marginLeft: -8, paddingHorizontal: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  podium: { flexDirection: 'row', alignItems: 'flex-end', gap: 1, marginBottom: 2 },
  step: { width: 4, backgroundColor: '#8aa8ff' },
  first: { height: 9, borderTopLeftRadius: 1, borderTopRightRadius: 1 },
  second: { height: 5, borderTopLeftRadius: 1 },
  third: { height: 6, borderTopRightRadius: 1 },
  count: {
    ...tabular,
    fontFamily: bold,
    fontSize: 12,
    lineHeight: 16,
    color: 'rgba(255, 255, 255, 0.8)',
  },
  word: { fontSize: 10, lineHeight: 12, color: palette.quiet },
});
