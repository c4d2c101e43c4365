import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { useIsFocused } from '../../shell/NavigationService';
import type { LoopingViewProps } from './loopingViewProps';
import { prefersReducedMotion } from './prefersReducedMotion';

/**
 * Repeats an animation, and pauses it while the screen is covered. With reduced motion, there is
 * none. For animations on screens that stay open: React Native's driver changes only this view, but
 * Reanimated would process the whole page for each frame.
 */
export function LoopingView(props: LoopingViewProps) {
  const { duration, delay = 0, at = [0, 1], opacity, translateX, translateY } = props;
  const [progress] = useState(() => new Animated.Value(0));
  const isAnimated = !!(opacity ?? translateX ?? translateY) && !prefersReducedMotion();
  const isRunning = useIsFocused() && isAnimated;
  useEffect(() => {
    if (!isRunning) return;
    progress.setValue(0);
    const timing = { toValue: 1, duration, delay, easing: Easing.linear, useNativeDriver: true };
    const loop = Animated.loop(Animated.timing(progress, timing));
    loop.start();
    return () => loop.stop();
  }, [progress, isRunning, duration, delay]);

  const follow = (values: readonly number[]) =>
    progress.interpolate({ inputRange: [...at], outputRange: [...values] });
  const animatedStyle = {
    ...(opacity && { opacity: follow(opacity) }),
    ...(translateX && { transform: [{ translateX: follow(translateX) }] }),
    ...(translateY && { transform: [{ translateY: follow(translateY) }] }),
  };
  return (
    <Animated.View style={[props.style, isAnimated && animatedStyle]}>
      {props.children}
    </Animated.View>
  );
}
