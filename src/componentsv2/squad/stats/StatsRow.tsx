/*
 * Lays out titled figures side by side in columns of equal width, with a line between neighbours.
 */
import { StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface StatsRowProps {
  /** By title, from left to right. */
  values: Record<string, number | string | undefined>;
  fontSize?: number;
}

/**
 * Columns follow the order in which the caller writes the keys, which holds as long as no title
 * looks like an integer. An undefined value leaves its column in place with an empty figure, so
 * the others do not shift.
 */
export const StatsRow = ({ values, fontSize = 14 }: StatsRowProps) => (
  <View style={styles.row}>
    {Object.entries(values).map(([title, value], index) => (
      <View key={title} style={[styles.figure, index > 0 && styles.line]}>
        <TextView extraSmall truncate opacity={0.6}>
          {title}
        </TextView>
        <TextView smallBold truncate fontSize={fontSize} style={tabular}>
          {value}
        </TextView>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 4 },
  line: { borderLeftWidth: 1, borderLeftColor: palette.hairline },
});
