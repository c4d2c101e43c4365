// No screen uses this component. It is one option of a list, with its label.
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { TextView } from '../TextView';
import { palette } from '../theme/palette';

interface RadiobuttonProps {
  label?: string;
  active?: boolean;
  /** Called with the opposite of `active`. The parent decides about the new value. */
  onChange: (active: boolean) => void;
  customStyle?: StyleProp<ViewStyle>;
}

export function Radiobutton({ label, active = false, onChange, customStyle }: RadiobuttonProps) {
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={active}
      onPress={() => onChange(!active)}
      style={[styles.row, customStyle]}
    >
      <View style={styles.ring}>{active && <View style={styles.dot} />}</View>
      <TextView small style={styles.label}>
        {label}
      </TextView>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    marginRight: 16,
    // A larger touch area that takes no additional space.
    paddingVertical: 10,
    marginVertical: -10,
  },
  ring: {
    width: 24,
    height: 24,
    marginRight: 10,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: 'rgba(255, 255, 255, 0.8)',
    backgroundColor: palette.darkforeground,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { flexShrink: 1 },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: palette.buttonGreen },
});
