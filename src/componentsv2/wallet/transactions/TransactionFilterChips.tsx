/*
 * Renders the row of filter chips and scrolls towards the selected one when the row is laid out.
 * The selection lives in the store: a press sends the new name through actions, and the colours
 * follow the filter that is read back. A filter without a chip is left alone while the page is out
 * of focus, and replaced with "All" once it has the focus.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import type { RootState } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';
import { Filters } from '../../../shell/TransactionFilterWatcher';
import { TextView } from '../../../ui/TextView';

/** Returns how far the row scrolls for each chip before the selected one, in points. */
const getChipOffset = (shownIndex: number): number => {
  // The caller multiplies the result by the index: index 3 scrolls to 20 * 3 = 60, index 5 to 50 *
  // 5 = 250 and index 6 to 80 * 6 = 480.
  if (shownIndex < 4) return 20;
  return shownIndex < 6 ? 50 : 80;
};

/** Selects the filter for all lists of transactions. */
export function TransactionFilterChips() {
  const filter = useSelector(({ commonReducer }: RootState) => commonReducer.transactionFilter);
  const row = useRef<ScrollView>(null);
  const index = Filters.indexOf(filter);
  const [shownIndex, setShownIndex] = useState(0);
  // Setting state while rendering makes React render again at once, and the comparison ends the
  // loop. An index of -1 is skipped, so the last known position survives a filter without a chip.
  if (index >= 0 && index !== shownIndex) setShownIndex(index);

  // "TDS Certificates" selects a filter that has no chip.
  const isFocused = useIsFocused();
  const hasChip = index >= 0;
  useEffect(() => {
    if (isFocused && !hasChip) actions.setTransitionFilter('All');
  }, [isFocused, hasChip]);

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={() =>
        row.current?.scrollTo({ x: getChipOffset(shownIndex) * shownIndex, animated: true })
      }
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {Filters.map((name) => (
        <Pressable
          key={name}
          accessibilityRole="button"
          aria-selected={name === filter}
          onPress={() => name !== filter && actions.setTransitionFilter(name)}
          style={styles.touch}
        >
          <TextView
            extraSmallBold
            lineHeight={32}
            ph={12}
            borderRadius={16}
            bgColor={name === filter ? '#4C56C0' : '#2D3750'}
            style={styles.chip}
          >
            {name}
          </TextView>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { paddingHorizontal: 12 },
  touch: { height: 60, minWidth: 44, justifyContent: 'center', paddingHorizontal: 4 },
  chip: { overflow: 'hidden', textAlign: 'center' },
});
