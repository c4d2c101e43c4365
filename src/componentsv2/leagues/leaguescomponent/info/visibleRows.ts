import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** How high a row of a prize table is. */
export const ROW_HEIGHT = 40;

/** Rows are drawn in steps of so many points, from one screen above to two screens below what is seen. */
const STEP = 800;

export function getVisibleRows(scrolled: number, count: number): { first: number; end: number } {
  return {
    // Up to a screen of other things stands above the table.
    first: Math.min(count, Math.max(0, (scrolled - 2 * STEP) / ROW_HEIGHT)),
    end: Math.min(count, (scrolled + 3 * STEP) / ROW_HEIGHT),
  };
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** How far a page has been scrolled, roughly: it changes once a screen. */
export function useScrollOffset(): [
  scrolled: number,
  onScroll: (event: ScrollEvent) => void,
  reset: () => void,
] {
  const [scrolled, setScrolled] = useState(0);
  return [
    scrolled,
    ({ nativeEvent }) => setScrolled(Math.floor(nativeEvent.contentOffset.y / STEP) * STEP),
    () => setScrolled(0),
  ];
}
