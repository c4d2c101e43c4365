import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** In points. */
export const ROW_HEIGHT = 40;

/** In points, about one screen. Scrolling re-renders the rows only after this distance. */
const SCROLL_STEP = 800;

export function getVisibleRows(scrolled: number, count: number): { first: number; end: number } {
  return {
    // Up to one screen of other content is above the table.
    first: Math.min(count, Math.max(0, (scrolled - 2 * SCROLL_STEP) / ROW_HEIGHT)),
    end: Math.min(count, (scrolled + 3 * SCROLL_STEP) / ROW_HEIGHT),
  };
}

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Returns the scroll offset, rounded down to full steps so that the page rarely re-renders. */
export function useScrollOffset(): [
  scrolled: number,
  onScroll: (event: ScrollEvent) => void,
  reset: () => void,
] {
  const [scrolled, setScrolled] = useState(0);
  return [
    scrolled,
    ({ nativeEvent }) =>
      setScrolled(Math.floor(nativeEvent.contentOffset.y / SCROLL_STEP) * SCROLL_STEP),
    () => setScrolled(0),
  ];
}
