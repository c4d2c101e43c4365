import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { palette } from './theme/palette';

interface AnimatedProgressBarProps {
  /** From 0 to 100. */
  progress: number;
  progressStyle?: StyleProp<ViewStyle>;
  /** True for the higher of two compared values, which is green. */
  isUserStatsMore: boolean;
}

const growAnimation = {
  animationName: { from: { width: '0%' } },
  animationDuration: 500,
  animationTimingFunction: 'linear',
} as const;

export function AnimatedProgressBar(props: AnimatedProgressBarProps) {
  const { progress, progressStyle, isUserStatsMore } = props;
  const isReducedMotion = useReducedMotion();
  const barStyle: ViewStyle = {
    width: `${progress}%`,
    backgroundColor: isUserStatsMore ? palette.secondary : '#FFFFFF',
  };
  return <Animated.View style={[progressStyle, barStyle, !isReducedMotion && growAnimation]} />;
}
