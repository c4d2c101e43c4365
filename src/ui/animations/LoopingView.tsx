import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { useIsFocused } from '../../shell/NavigationService';
import type { LoopingViewProps } from './loopingViewProps';

/**
 * Repeats an animation, and pauses it while the screen is covered. With reduced motion, there is
 * none. For animations on screens that stay open: React Native's driver changes only this view, but
 * Reanimated would process the whole page for each frame.
 */
export function LoopingView(props: LoopingViewProps) {
  const { duration, delay = 0, at = [0, 1], isStopped, opacity, translateX, translateY } = props;
  const [progress] = useState(() => new Animated.Value(0));
  const isReducedMotion = useReducedMotion();
  const isRunning = useIsFocused() && !isStopped && !isReducedMotion;
  useEffect(() => {
    if (!isRunning) return;
    progress.setValue(0);
    const timing = { toValue: 1, duration, delay, easing: Easing.linear, useNativeDriver: true };
    const loop = Animated.loop(Animated.timing(progress, timing));
    loop.start();
    return () => loop.stop();
  }, [progress, isRunning, duration, delay]);

  // The phone would keep the last values of a style that is removed.
  const follow = (values: readonly number[], valueIfStopped: number) =>
    progress.interpolate({
      inputRange: [...at],
      outputRange: values.map((value) => (isStopped ? valueIfStopped : value)),
    });
  const animatedStyle = {
    ...(opacity && { opacity: follow(opacity, 1) }),
    ...(translateX && { transform: [{ translateX: follow(translateX, 0) }] }),
    ...(translateY && { transform: [{ translateY: follow(translateY, 0) }] }),
  };
  return (
    <Animated.View style={[props.style, !isReducedMotion && animatedStyle]}>
      {props.children}
    </Animated.View>
  );
}
