import { type Animated, Easing, type ViewStyle } from 'react-native';

import { prefersReducedMotion } from '../../ui/animations/prefersReducedMotion';
import type { Route } from './navigationReducer';
import type { StackName } from './routes';

type AnimatedNumber = Animated.AnimatedInterpolation<number>;

/** How a route appears. It disappears in reverse. The route below doesn't move. */
export interface Transition {
  duration: number;
  /** `progress` is 0 when the route is hidden, and 1 when it is fully visible. */
  style: (
    progress: Animated.Value,
    size: { width: number; height: number },
  ) => Animated.WithAnimatedObject<ViewStyle>;
}

export const transitionEasing = Easing.bezier(0.445, 0.05, 0.55, 0.95);

const slideFrom = (distance: number, progress: Animated.Value): AnimatedNumber =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });

const slideUp: Transition = {
  duration: 300,
  style: (progress, { height }) => ({ transform: [{ translateY: slideFrom(height, progress) }] }),
};

const slideUpAndFadeIn: Transition = {
  duration: 500,
  style: (progress, { height }) => ({
    opacity: progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 0.2, 1] }),
    transform: [{ translateY: slideFrom(height, progress) }],
  }),
};

const slideIn: Transition = {
  duration: 500,
  style: (progress, { width }) => ({ transform: [{ translateX: slideFrom(width, progress) }] }),
};

const fadeIn: Transition = {
  duration: 200,
  style: (progress) => ({
    opacity: progress,
    transform: [{ translateY: slideFrom(24, progress) }],
  }),
};

/** Returns undefined if the route appears without an animation. */
export function getTransition(stack: StackName, { params }: Route): Transition | undefined {
  if (prefersReducedMotion()) return undefined;
  if (stack === 'Alerts') return fadeIn;

  const transition = params?.transition ?? 'default';
  if (transition === 'bottomTransition') return stack === 'Auth' ? slideUpAndFadeIn : slideUp;
  return stack === 'Auth' && transition === 'default' ? slideIn : undefined;
}
