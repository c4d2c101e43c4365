import { type Animated, Easing, type ViewStyle } from 'react-native';

import { prefersReducedMotion } from '../../ui/prefersReducedMotion';
import type { StackName } from './routes';
import type { Entry } from './rules';

type Progress = Animated.AnimatedInterpolation<number>;

/** How an entry comes; it goes the same way back. What lies below stays where it is. */
export interface Transition {
  duration: number;
  /** The style of the entry on its way: at 0 it is not there yet, at 1 it has arrived. */
  style: (
    progress: Animated.Value,
    window: { width: number; height: number },
  ) => Animated.WithAnimatedObject<ViewStyle>;
}

export const transitionEasing = Easing.bezier(0.445, 0.05, 0.55, 0.95);

const from = (distance: number, progress: Animated.Value): Progress =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });

const rise: Transition = {
  duration: 300,
  style: (progress, { height }) => ({ transform: [{ translateY: from(height, progress) }] }),
};

const riseAndFadeIn: Transition = {
  duration: 500,
  style: (progress, { height }) => ({
    opacity: progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, 0.2, 1] }),
    transform: [{ translateY: from(height, progress) }],
  }),
};

const slideIn: Transition = {
  duration: 500,
  style: (progress, { width }) => ({ transform: [{ translateX: from(width, progress) }] }),
};

const surface: Transition = {
  duration: 200,
  style: (progress) => ({ opacity: progress, transform: [{ translateY: from(24, progress) }] }),
};

/** An entry moves as its own param `transition` says; without a transition it is there at once. */
export function transitionOf(stack: StackName, { params }: Entry): Transition | undefined {
  if (prefersReducedMotion()) return undefined;
  if (stack === 'Alerts') return surface;

  const wanted = params?.transition ?? 'default';
  if (wanted === 'bottomTransition') return stack === 'Auth' ? riseAndFadeIn : rise;
  return stack === 'Auth' && wanted === 'default' ? slideIn : undefined;
}
