import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../../ui/Drawing';
import { bold, tabular } from '../../../../ui/fonts';
import { TextView } from '../../../../ui/TextView';

export const podium =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 16"><path d="M1 9.5a1 1 0 0 1 1-1h2.5V14H1zM5.7 5a1 1 0 0 1 1-1h2.6a1 1 0 0 1 1 1v9H5.7zM11.5 7H14a1 1 0 0 1 1 1v6h-3.5z" fill="#8aa8ff"/></svg>';

interface WinnersTileProps {
  /** Their number, or their share: "60%". */
  count: number | string;
  children?: ReactNode;
}

export const WinnersTile = ({ count, children }: WinnersTileProps) => (
  <View style={styles.tile}>
    <View style={styles.line}>
      <Drawing svg={podium} width={14} height={14} />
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
  count: {
    ...tabular,
    fontFamily: bold,
    fontSize: 12,
    lineHeight: 16,
    color: 'rgba(255, 255, 255, 0.8)',
  },
  word: { fontSize: 10, lineHeight: 12, color: 'rgba(255, 255, 255, 0.6)' },
});
