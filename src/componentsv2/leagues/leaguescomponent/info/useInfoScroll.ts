import { useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { palette } from '../../../../ui/palette';
import { useScrollOffset } from './visibleRows';

/** How far the sheet has been read. Each opening begins at the top. */
export function useInfoScroll(request: unknown) {
  const [height, setHeight] = useState(0);
  const [isAtEnd, setAtEnd] = useState(false);
  const [scrolled, updateScrolled, resetScroll] = useScrollOffset();
  const [lastRequest, setLastRequest] = useState(request);
  if (request !== lastRequest) {
    setLastRequest(request);
    // A closing sheet slides away as it was.
    if (request) {
      setAtEnd(false);
      resetScroll();
    }
  }

  return {
    scrolled,
    /** There is more below what is seen. */
    hasMore: height > palette.windowHeight - 100 && !isAtEnd,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentSize, layoutMeasurement, contentOffset } = event.nativeEvent;
      setAtEnd(contentSize.height - layoutMeasurement.height - 15 <= contentOffset.y);
      updateScrolled(event);
    },
  };
}
