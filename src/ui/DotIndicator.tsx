import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useLoopingAnimation } from './hooks/useLoopingAnimation';

const pulse = {
  animationName: { '0%': { opacity: 0.2 }, '37.5%': { opacity: 1 }, '100%': { opacity: 0 } },
  animationDuration: 1500,
  animationTimingFunction: 'linear',
} as const;

export function DotIndicator({ customStyles }: { customStyles?: StyleProp<ViewStyle> }) {
  const loop = useLoopingAnimation();
  return <Animated.View style={[customStyles, loop(pulse)]} />;
}
