import { Pressable, StyleSheet, View } from 'react-native';

import { TextView } from '../TextView';
import { palette } from '../theme/palette';

interface SegmentedSwitchProps<Option extends string> {
  /** For screen readers, which may not find the title above. */
  label: string;
  options: readonly Option[];
  selected?: Option;
  onSelect: (option: Option) => void;
}

export const SegmentedSwitch = <Option extends string>(props: SegmentedSwitchProps<Option>) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={props.label} style={styles.bar}>
    {props.options.map((option) => {
      const isSelected = option === props.selected;
      return (
        <Pressable
          key={option}
          accessibilityRole="radio"
          aria-checked={isSelected}
          hitSlop={{ top: 4, bottom: 4 }}
          onPress={() => props.onSelect(option)}
          style={[styles.segment, isSelected && styles.selected]}
        >
          <TextView small={!isSelected} smallBold={isSelected} opacity={isSelected ? 1 : 0.6}>
            {option}
          </TextView>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    height: 44,
    flexDirection: 'row',
    gap: 4,
    padding: 3,
    borderWidth: 1,
    borderColor: palette.hairline,
    borderRadius: 22,
    backgroundColor: '#0A1020',
  },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
  selected: { backgroundColor: palette.emptyState },
});
