// No screen uses this component.
import { useRef, useState } from 'react';
import {
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { useInsets } from '../hooks/useInsets';
import { Icon } from '../Icon';
import { ScreenModal } from '../overlays/ScreenModal';
import { TextView } from '../TextView';
import { arrowIcons } from '../theme/icons';
import { palette } from '../theme/palette';

interface Item {
  label: string;
  value: string | number;
}

interface DropDownPickerProps<Each extends Item> {
  items: readonly Each[];
  defaultValue?: string | number | null;
  placeholder?: string;
  onChangeItem: (item: Each) => void;
  showArrow?: boolean;
  style?: StyleProp<ViewStyle>;
}

const ITEM_HEIGHT = 44;
const MAX_LIST_HEIGHT = 6 * ITEM_HEIGHT;

/** A field that opens a list below it, or higher if the screen has no room there. */
export function DropDownPicker<Each extends Item>(props: DropDownPickerProps<Each>) {
  const { items, defaultValue, placeholder, onChangeItem, showArrow = true, style } = props;
  const { bottom } = useInsets();
  const field = useRef<View>(null);
  const [listPosition, setListPosition] = useState<{
    left: number;
    top: number;
    width: number;
  } | null>(null);
  const selectedItem = items.find(({ value }) => value === defaultValue);

  const open = () =>
    field.current?.measureInWindow((left, top, width, height) => {
      const end = palette.windowHeight - bottom - 8;
      const lowestTop = end - Math.min(items.length * ITEM_HEIGHT, MAX_LIST_HEIGHT);
      setListPosition({ left, top: Math.min(top + height + 4, lowestTop), width });
    });
  const close = () => setListPosition(null);

  return (
    <>
      <Pressable
        ref={field}
        accessibilityRole="combobox"
        accessibilityLabel={placeholder}
        aria-valuetext={selectedItem?.label}
        aria-expanded={!!listPosition}
        onPress={open}
        style={[styles.field, style]}
      >
        <TextView small truncate style={styles.text}>
          {selectedItem?.label ?? placeholder}
        </TextView>
        {showArrow && (
          <Icon name={arrowIcons.arrowLeft} width={20} height={20} style={styles.down} />
        )}
      </Pressable>
      {listPosition && (
        <ScreenModal onBack={close}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Close"
            onPress={close}
            style={styles.outside}
          />
          <ScrollView keyboardShouldPersistTaps="handled" style={[styles.list, listPosition]}>
            {items.map((item) => (
              <Pressable
                key={item.value}
                accessibilityRole="menuitem"
                aria-selected={item === selectedItem}
                onPress={() => {
                  close();
                  onChangeItem(item);
                }}
                style={styles.item}
              >
                <TextView smallBold={item === selectedItem} truncate>
                  {item.label}
                </TextView>
              </Pressable>
            ))}
          </ScrollView>
        </ScreenModal>
      )}
    </>
  );
}

const styles = StyleSheet.create({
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
  outside: { position: 'absolute', inset: 0 },
  list: {
    position: 'absolute',
    maxHeight: MAX_LIST_HEIGHT,
    borderRadius: 5,
    backgroundColor: palette.emptyState,
  },
  item: { minHeight: ITEM_HEIGHT, justifyContent: 'center', paddingHorizontal: 12 },
});
