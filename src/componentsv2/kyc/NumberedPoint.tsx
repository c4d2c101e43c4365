import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextView } from '../../ui/TextView';
import { palette } from '../../ui/theme/palette';

export const NumberedPoint = ({ number, children }: { number: number; children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.disc}>
      <TextView extraSmallBold>{number}</TextView>
    </View>
    <View style={styles.text}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  disc: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: palette.primary,
  },
  text: { flex: 1, gap: 2 },
});
