import { useEffect } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/**
 * Slides a component up to its place when it is mounted. Uses Reanimated, since with React Native's
 * own animations a phone looks for buttons at their start position and misses taps until the
 * animation ends.
 */
export function useSlideUp(distance: number, duration: number) {
  const offset = useSharedValue(distance);
  useEffect(() => {
    offset.set(withTiming(0, { duration, easing: Easing.out(Easing.cubic) }));
  }, [offset, duration]);
  return useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
}
