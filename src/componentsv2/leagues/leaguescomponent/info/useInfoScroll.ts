import { useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { palette } from '../../../../ui/palette';
import { useScrollOffset } from './visibleRows';

/** How far the sheet has been read. Each opening begins at the top. */
export function useInfoScroll(opening: unknown) {
  const [height, setHeight] = useState(0);
  const [isAtEnd, setAtEnd] = useState(false);
  const [scrolled, followRows, restart] = useScrollOffset();
  const [known, setKnown] = useState(opening);
  if (opening !== known) {
    setKnown(opening);
    // A closing sheet slides away as it was.
    if (opening) {
      setAtEnd(false);
      restart();
    }
  }

  return {
    scrolled,
    /** There is more below what is seen. */
    hasMore: height > palette.windowHeight - 100 && !isAtEnd,
    measure: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    follow: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentSize, layoutMeasurement, contentOffset } = event.nativeEvent;
      setAtEnd(contentSize.height - layoutMeasurement.height - 15 <= contentOffset.y);
      followRows(event);
    },
  };
}
