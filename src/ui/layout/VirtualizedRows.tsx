import { createContext, useContext, useEffect, useEffectEvent, type ReactNode } from 'react';
import { View } from 'react-native';

import { palette } from '../theme/palette';

const screen = palette.windowHeight;

/** How many screen heights the surrounding page has been scrolled down. */
export const ScrolledScreens = createContext(0);

export const scrolledScreens = (offset: number): number => Math.max(0, Math.floor(offset / screen));

interface VirtualizedRowsProps<Item> {
  data: readonly Item[];
  /** In points. All rows have the same height. */
  rowHeight: number;
  renderRow: (item: Item, index: number) => ReactNode;
  /**
   * Called near the last rows: again after each further screen height, and when there are more
   * rows.
   */
  onEndReached?: () => void;
}

/** A long list inside a `TabbedPage`. Renders only the rows around the visible area. */
export function VirtualizedRows<Item>({
  data,
  rowHeight,
  renderRow,
  onEndReached,
}: VirtualizedRowsProps<Item>) {
  const screenCount = useContext(ScrolledScreens);
  const first = Math.min(
    data.length,
    Math.max(0, Math.floor(((screenCount - 2) * screen) / rowHeight)),
  );
  const end = Math.min(data.length, Math.ceil(((screenCount + 4) * screen) / rowHeight));
  const notifyEnd = useEffectEvent(() => onEndReached?.());
  useEffect(() => {
    if ((screenCount + 2) * screen >= data.length * rowHeight) notifyEnd();
  }, [screenCount, data.length, rowHeight]);

  return (
    <View style={{ paddingTop: first * rowHeight, paddingBottom: (data.length - end) * rowHeight }}>
      {data.slice(first, end).map((item, index) => renderRow(item, first + index))}
    </View>
  );
}
