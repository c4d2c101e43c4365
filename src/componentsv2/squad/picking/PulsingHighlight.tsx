import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';

const pulse = {
  animationName: { from: { opacity: 0 }, to: { opacity: 0.2 } },
  animationDuration: 1000,
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
} as const;

export function PulsingHighlight() {
  const loop = useLoopingAnimation();
  return <Animated.View style={[styles.light, loop(pulse)]} />;
}

const styles = StyleSheet.create({
  light: {
    ...StyleSheet.absoluteFill,
    opacity: 0.1,
    pointerEvents: 'none',
    backgroundColor: '#FFF',
  },
});
