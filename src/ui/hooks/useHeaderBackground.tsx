import { useState } from 'react';
import { Animated, type ScrollViewProps } from 'react-native';

import { useInsets } from './useInsets';

/**
 * For a page that starts with a coloured header: continues the colour behind the status bar until
 * the user has scrolled past the header. Pass `background` to `Screen`, and `onScroll` to the
 * scroll view.
 */
export function useHeaderBackground(backgroundColor: string, headerHeight: number) {
  const { top: height } = useInsets();
  const [offset] = useState(() => new Animated.Value(0));
  const opacity = offset.interpolate({
    inputRange: [headerHeight / 2, headerHeight],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  });
  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) =>
    offset.setValue(nativeEvent.contentOffset.y);

  const position = { position: 'absolute', top: 0, left: 0, right: 0 } as const;
  return {
    onScroll,
    background: <Animated.View style={[position, { height, backgroundColor, opacity }]} />,
  };
}
