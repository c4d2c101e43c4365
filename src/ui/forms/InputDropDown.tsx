import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '../Icon';
import { TextView } from '../TextView';
import { arrowIcons } from '../theme/icons';

interface Option {
  value: string;
  label: string;
}

interface InputDropDownProps {
  stateList?: readonly Option[];
  defaultValue?: string | null;
  label?: string;
  /** Of the text and the arrow, if white is hard to read. */
  color?: string;
  /** Opens the caller's list of options. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export function InputDropDown(props: InputDropDownProps) {
  const { stateList = [], defaultValue, label, color = '#FFF', onPress, style } = props;
  const selected = defaultValue
    ? stateList.find(({ value }) => value === defaultValue)?.label
    : undefined;

  return (
    <Pressable
      accessibilityRole="combobox"
      accessibilityLabel={label}
      aria-valuetext={selected}
      onPress={onPress}
      style={[styles.field, style]}
    >
      <TextView small ml={10} truncate style={[styles.text, { color }]}>
        {selected ?? label}
      </TextView>
      <Icon
        name={arrowIcons.arrowLeft}
        width={20}
        height={20}
        fillColor={color}
        style={styles.down}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  field: {
    width: '100%',
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 5,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  text: { flexShrink: 1 },
  down: { transform: [{ rotate: '-90deg' }] },
});
