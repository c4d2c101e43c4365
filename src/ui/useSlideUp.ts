import { useEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

import { lessMotion } from './lessMotion';

/** The style of something that slides up to its place once it is there. */
export function useSlideUp(distance: number, duration: number) {
  const [offset] = useState(() => new Animated.Value(lessMotion() ? 0 : distance));

  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue: 0,
      duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    slide.start();
    return () => slide.stop();
  }, [offset, duration]);

  return { transform: [{ translateY: offset }] };
}
