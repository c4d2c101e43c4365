import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, Platform } from 'react-native';

import { prefersReducedMotion } from '../../../ui/animations/prefersReducedMotion';
import { palette } from '../../../ui/theme/palette';

interface SlideInProps {
  /** Without it, there is no animation. */
  from?: 'left' | 'right';
  children?: ReactNode;
}

export function SlideIn({ from, children }: SlideInProps) {
  const [offset] = useState(() => {
    const distance = from === 'left' ? -palette.windowWidth : palette.windowWidth;
    return new Animated.Value(from && !prefersReducedMotion() ? distance : 0);
  });
  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue: 0,
      duration: 600,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: Platform.OS !== 'web',
    });
    slide.start();
    return () => slide.stop();
  }, [offset]);
  return (
    <Animated.View style={{ flex: 1, transform: [{ translateX: offset }] }}>
      {children}
    </Animated.View>
  );
}
