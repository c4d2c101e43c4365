import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useEndless } from './useEndless';

const pulse = {
  animationName: { '0%': { opacity: 0.2 }, '37.5%': { opacity: 1 }, '100%': { opacity: 0 } },
  animationDuration: 1500,
  animationTimingFunction: 'linear',
} as const;

/** A pulsing dot: something is live. */
export function DotIndicator({ customStyles }: { customStyles?: StyleProp<ViewStyle> }) {
  const move = useEndless();
  return <Animated.View style={[customStyles, move(pulse)]} />;
}
