import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import type { League } from '../../../../core/records/league';
import { palette } from '../../../../ui/theme/palette';
import { FaintLightSweep } from './FaintLightSweep';

interface ProgressBarProps {
  /** With "unlimited", the fill has a fixed width. */
  maxLimit?: League['max_limit'];
  /** In percent. */
  progressBarWidth?: number;
  height?: number;
  fillColor?: string;
  shimmerAnimation?: boolean;
  /** The fill of an unlimited bar moves on a little. */
  fillAnimation?: boolean;
  /** The fill slides in from the left when the bar is first rendered. */
  progressFillAnimation?: boolean;
}

const driftAnimation = {
  animationName: { to: { transform: [{ translateX: 25 }] } },
  animationDelay: 400,
  animationDuration: 2000,
  animationTimingFunction: 'linear',
  animationFillMode: 'forwards',
} as const;

const createSlideIn = (width: number) =>
  ({
    animationName: { from: { transform: [{ translateX: -width }] } },
    animationDuration: 1000,
    animationTimingFunction: 'linear',
  }) as const;

export function ProgressBar(props: ProgressBarProps) {
  const { maxLimit, progressBarWidth = 0, height = 4, fillColor = palette.secondary } = props;
  const isReducedMotion = useReducedMotion();
  const isUnlimited = maxLimit === 'unlimited';
  const isDrifting = isUnlimited && !!props.fillAnimation;
  const isSlidingIn = !isDrifting && !!props.progressFillAnimation && progressBarWidth !== 100;
  const width = isDrifting
    ? 40
    : isUnlimited
      ? 70
      : Math.min(100, Math.max(0, progressBarWidth || 0));
  const corners = { height, borderRadius: height };

  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(width)}
      style={[styles.track, corners]}
    >
      <Animated.View
        style={[
          corners,
          { width: `${width}%`, backgroundColor: fillColor },
          isDrifting && isReducedMotion && styles.drifted,
          isDrifting && !isReducedMotion && driftAnimation,
          isSlidingIn && !isReducedMotion && createSlideIn(progressBarWidth),
        ]}
      />
      {props.shimmerAnimation && <FaintLightSweep to={360} duration={3500} />}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { overflow: 'hidden', backgroundColor: '#374051' },
  drifted: { transform: [{ translateX: 25 }] },
});
