import { useEffect } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/**
 * The style of something that slides up to its place once it is there. With React Native's own animations, a
 * phone would look for its buttons where they began, and lose each press until it has arrived.
 */
export function useSlideUp(distance: number, duration: number) {
  const offset = useSharedValue(distance);
  useEffect(() => {
    offset.set(withTiming(0, { duration, easing: Easing.out(Easing.cubic) }));
  }, [offset, duration]);
  return useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));
}
