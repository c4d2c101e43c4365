import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { palette } from './palette';

interface AnimatedProgressBarProps {
  /** 0 to 100 */
  progress: number;
  progressStyle?: StyleProp<ViewStyle>;
  /** Of two that are compared, this one leads. */
  isUserStatsMore: boolean;
}

const growAnimation = {
  animationName: { from: { width: '0%' } },
  animationDuration: 500,
  animationTimingFunction: 'linear',
} as const;

/** Grows to its part of the width as soon as it is shown. */
export function AnimatedProgressBar(props: AnimatedProgressBarProps) {
  const { progress, progressStyle, isUserStatsMore } = props;
  const isReducedMotion = useReducedMotion();
  const barStyle: ViewStyle = {
    width: `${progress}%`,
    backgroundColor: isUserStatsMore ? palette.secondary : '#FFFFFF',
  };
  return <Animated.View style={[progressStyle, barStyle, !isReducedMotion && growAnimation]} />;
}
