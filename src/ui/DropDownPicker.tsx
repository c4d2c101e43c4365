import { useState } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { Icon } from './Icon';
import { arrowIcons } from './icons';
import { palette } from './palette';
import { TextView } from './TextView';

interface DropDownPickerProps<Item> {
  items: readonly Item[];
  /** The `value` of the item shown. */
  defaultValue?: string | number | null;
  /** Shown while there is no such item. */
  placeholder?: string;
  onChangeItem: (item: Item) => void;
  showArrow?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A field that opens its own list. */
export function DropDownPicker<Item extends { label: string; value: string | number }>(
  props: DropDownPickerProps<Item>,
) {
  const { items, defaultValue, placeholder, onChangeItem, showArrow = true, style } = props;
  const [isOpen, setOpen] = useState(false);
  const shown = items.find(({ value }) => value === defaultValue);

  return (
    <View style={styles.anchor}>
      <Pressable
        accessibilityRole="combobox"
        accessibilityLabel={placeholder}
        accessibilityValue={{ text: shown?.label }}
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setOpen(!isOpen)}
        style={[styles.field, style]}
      >
        <TextView small truncate style={styles.text}>
          {shown?.label ?? placeholder}
        </TextView>
        {showArrow && (
          <Icon name={arrowIcons.arrowLeft} width={20} height={20} style={styles.down} />
        )}
      </Pressable>
      {isOpen && (
        <ScrollView style={styles.list}>
          {items.map((item) => (
            <Pressable
              key={item.value}
              accessibilityRole="menuitem"
              accessibilityState={{ selected: item === shown }}
              onPress={() => {
                setOpen(false);
                onChangeItem(item);
              }}
              style={styles.item}
            >
              <TextView small={item !== shown} smallBold={item === shown} truncate>
                {item.label}
              </TextView>
            </Pressable>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  anchor: { zIndex: 10 },
  field: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    borderRadius: 5,
    backgroundColor: palette.lightforeground,
  },
  text: { flexShrink: 1 },
  down: { transform: [{ rotate: '-90deg' }] },
  list: {
    position: 'absolute',
    top: '100%',
    width: '100%',
    maxHeight: 264,
    marginTop: 4,
    borderRadius: 5,
    backgroundColor: palette.emptyState,
  },
  item: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
});
