import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { formPictures } from '../../imagesv2/ui/formPictures';
import { useAfterRender } from '../hooks/useAfterRender';
import { SvgDrawing } from '../SvgDrawing';
import { TextView } from '../TextView';
import { FormAlert } from './FormAlert';

interface CheckboxProps {
  active?: boolean;
  /** Called with the opposite of `active`. The parent decides about the new value. */
  onChange?: (active: boolean) => void;
  label?: string;
  isError?: boolean;
  customStyle?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<ViewStyle>;
  inactiveStyle?: StyleProp<ViewStyle>;
}

export function Checkbox({
  active = false,
  onChange,
  label,
  isError,
  customStyle,
  activeStyle,
  inactiveStyle,
}: CheckboxProps) {
  const press = useAfterRender(() => onChange?.(!active));
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={active}
      onPress={press}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, customStyle]}
    >
      <SvgDrawing
        svg={formPictures[active ? 'checkmark-active' : 'checkbox-inactive']}
        width={24}
        height={24}
        style={[styles.box, active ? activeStyle : inactiveStyle]}
      />
      <View style={styles.column}>
        {!!label && (
          <TextView small lineHeight={18} ml={10}>
            {label}
          </TextView>
        )}
        {isError && (
          <FormAlert mt={4} ml={12} style={styles.error}>
            You must agree before submitting.
          </FormAlert>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    // A larger touch area. It takes 5 points of space above and below.
    paddingVertical: 10,
    marginVertical: -5,
  },
  pressed: { opacity: 0.5 },
  box: { flexShrink: 0 },
  // Aligns the first line with the middle of the box.
  column: { flexShrink: 1, paddingVertical: 3 },
  // A darker red would be unreadable on the blue of the sign-in screens.
  error: { color: '#FFA3A3' },
});
