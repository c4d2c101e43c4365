import { useState } from 'react';
import { Animated, type ScrollViewProps } from 'react-native';

import { useInsets } from './useInsets';

/**
 * For a page that begins with a coloured head: the `ground` of its screen, which carries the colour on
 * behind the system's bar until the head has been scrolled away.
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
