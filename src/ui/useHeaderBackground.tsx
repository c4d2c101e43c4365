import { useState } from 'react';
import { Animated, type ScrollViewProps } from 'react-native';

import { useInsets } from './useInsets';

/**
 * For a page that begins with a coloured head: the `ground` of its screen, which carries the colour on
 * behind the system's bar until the head has been scrolled away.
 */
export function useHeaderBackground(backgroundColor: string, headHeight: number) {
  const { top: height } = useInsets();
  const [offset] = useState(() => new Animated.Value(0));
  const opacity = offset.interpolate({
    inputRange: [headHeight / 2, headHeight],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  });
  const onScroll: ScrollViewProps['onScroll'] = ({ nativeEvent }) =>
    offset.setValue(nativeEvent.contentOffset.y);

  const place = { position: 'absolute', top: 0, left: 0, right: 0 } as const;
  return {
    onScroll,
    background: <Animated.View style={[place, { height, backgroundColor, opacity }]} />,
  };
}
