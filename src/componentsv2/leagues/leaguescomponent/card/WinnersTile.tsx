import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { bold, tabular } from '../../../../ui/fonts';
import { palette } from '../../../../ui/palette';
import { TextView } from '../../../../ui/TextView';

interface WinnersTileProps {
  /** Their number, or their share: "60%". */
  count: number | string;
  children?: ReactNode;
}

export const WinnersTile = ({ count, children }: WinnersTileProps) => (
  <View style={styles.tile}>
    <View style={styles.line}>
      <Image source={require('../../../../imagesv2/leagues/podium.svg')} style={styles.podium} />
      <TextView style={styles.count}>{count}</TextView>
    </View>
    <TextView style={styles.word}>Winners</TextView>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // What it says is narrower than the tile: there is room enough beside it.
  tile: { minWidth: 54, alignItems: 'center', marginLeft: -8, paddingHorizontal: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  podium: { width: 14, height: 14 },
  count: {
    ...tabular,
    fontFamily: bold,
    fontSize: 12,
    lineHeight: 16,
    color: 'rgba(255, 255, 255, 0.8)',
  },
  word: { fontSize: 10, lineHeight: 12, color: palette.quiet },
});
