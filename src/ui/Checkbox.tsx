import { Pressable, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';

import { TextView } from './TextView';

interface CheckboxProps {
  active?: boolean;
  /** Called with the opposite of `active`. */
  onChange?: (active: boolean) => void;
  label?: string;
  isError?: boolean;
  customStyle?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<ImageStyle>;
  inactiveStyle?: StyleProp<ImageStyle>;
}

export function Checkbox({ active = false, onChange, label, isError, customStyle }: CheckboxProps) {
  return (
    <Pressable
      accessibilityRole="checkbox"
      aria-checked={active}
      onPress={() => onChange?.(!active)}
      style={customStyle}
    >
      <TextView small>{`${active ? '☑' : '☐'} ${label ?? ''}`}</TextView>
      {isError && <TextView extraSmall>You must agree before submitting.</TextView>}
    </Pressable>
  );
}
