import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { sortArrowIcons } from '../../../ui/icons';
import { TextView } from '../../../ui/TextView';
import type { SortKey, SortType } from './sortPlayers';

interface SortTitleProps {
  column: SortKey;
  sortType?: SortType;
  onSort: (key: SortKey) => void;
  /** A column without a title is named by this. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  children?: string;
}

/** The title of a column: a tap puts the players in its order, another one turns it round. */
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
  // Beside the title, so that the figures stay under it.
  arrow: { width: 0, paddingLeft: 2, overflow: 'visible' },
});
