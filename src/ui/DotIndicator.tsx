import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

const pulse = {
  animationName: { '0%': { opacity: 0.2 }, '37.5%': { opacity: 1 }, '100%': { opacity: 0 } },
  animationDuration: 1500,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;

/** A pulsing dot: something is live. */
export function DotIndicator({ customStyles }: { customStyles?: StyleProp<ViewStyle> }) {
  const isStill = useReducedMotion();
  return <Animated.View style={[customStyles, !isStill && pulse]} />;
}
