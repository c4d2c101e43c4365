import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';

const rows = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
  ['00', '0', 'backspace'],
] as const;

export type Key = (typeof rows)[number][number];

interface KeyGridProps {
  onPress: (key: Key) => void;
  color: string;
  /** Leaves the place of "00" empty. */
  hideDoubleZeros?: boolean;
  /** Must set the height. */
  style: StyleProp<ViewStyle>;
}

export const KeyGrid = ({ onPress, color, hideDoubleZeros, style }: KeyGridProps) => (
  <View style={style}>
    {rows.map((row) => (
      <View key={row[0]} style={styles.row}>
        {row.map((key) =>
          key === '00' && hideDoubleZeros ? (
            <View key={key} style={styles.key} />
          ) : (
            <TouchableOpacity
              key={key}
              accessibilityRole="button"
              accessibilityLabel={key === 'backspace' ? 'Backspace' : key}
              onPress={() => onPress(key)}
              style={styles.key}
            >
              {key === 'backspace' ? (
                <Icon name={icons.backspace} width={35} height={35} fillColor={color} />
              ) : (
                <TextView h2 fontSize={24} style={{ color }}>
                  {key}
                </TextView>
              )}
            </TouchableOpacity>
          ),
        )}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  key: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
