import { StyleSheet, View } from 'react-native';

import { tabular } from '../../../ui/fonts';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';

interface FiguresProps {
  /** By their titles, from left to right. */
  of: Record<string, number | string | undefined>;
  fontSize?: number;
}

/** A few figures side by side, each under its title. */
export const Figures = ({ of, fontSize = 14 }: FiguresProps) => (
  <View style={styles.row}>
    {Object.entries(of).map(([title, value], at) => (
      <View key={title} style={[styles.figure, at > 0 && styles.line]}>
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
