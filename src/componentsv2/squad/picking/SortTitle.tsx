import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { sortArrowIcons } from '../../../ui/theme/icons';
import type { SortKey, SortType } from './sortPlayers';

interface SortTitleProps {
  column: SortKey;
  sortType?: SortType;
  onSort: (key: SortKey) => void;
  /** Accessibility label of a column without title. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children?: string;
}

/** A tap sorts the players by this column, a second tap reverses the order. */
export function SortTitle({ column, sortType, onSort, label, style, children }: SortTitleProps) {
  const arrow =
    (sortType === column && sortArrowIcons.upArrow) ||
    (sortType === `!${column}` && sortArrowIcons.downArrow);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label ?? `Sort by ${children}`}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={() => onSort(column)}
      style={[styles.title, style]}
    >
      <TextView extraSmall opacity={0.6}>
        {children}
      </TextView>
      {arrow && (
        <View style={styles.arrow}>
          <Icon name={arrow} width={7} height={13} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  title: { height: 32, flexDirection: 'row', alignItems: 'center' },
  // Takes no width, so that the numbers stay aligned with the title.
  arrow: { width: 0, paddingLeft: 2, overflow: 'visible' },
});
