import { useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { palette } from '../../../../ui/theme/palette';
import { useScrollOffset } from './visibleRows';

/** Each new request starts at the top of the sheet. */
export function useInfoScroll(request: unknown) {
  const [height, setHeight] = useState(0);
  const [isAtEnd, setAtEnd] = useState(false);
  const [scrolled, updateScrolled, resetScroll] = useScrollOffset();
  const [lastRequest, setLastRequest] = useState(request);
  if (request !== lastRequest) {
    setLastRequest(request);
    // A closing sheet keeps its scroll state while it slides away.
    if (request) {
      setAtEnd(false);
      resetScroll();
    }
  }

  return {
    scrolled,
    /** True if there is more content below the visible part. */
    hasMore: height > palette.windowHeight - 100 && !isAtEnd,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentSize, layoutMeasurement, contentOffset } = event.nativeEvent;
      setAtEnd(contentSize.height - layoutMeasurement.height - 15 <= contentOffset.y);
      updateScrolled(event);
    },
  };
}
