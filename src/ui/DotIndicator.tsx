import { useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

/** A pulsing dot: something is live. */
export function DotIndicator({ customStyles }: { customStyles?: StyleProp<ViewStyle> }) {
  const driver = useSharedValue(0.2);
  const isStill = useReducedMotion();
  const pulse = useAnimatedStyle(() => ({
    opacity: isStill ? 1 : interpolate(driver.value, [0.2, 0.5, 1], [0.2, 1, 0]),
  }));

  useEffect(() => {
    driver.set(withRepeat(withTiming(1, { duration: 1500, easing: Easing.linear }), -1));
  }, [driver]);

  return <Animated.View style={[customStyles, pulse]} />;
}
