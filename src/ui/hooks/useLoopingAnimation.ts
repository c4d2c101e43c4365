import { useReducedMotion } from 'react-native-reanimated';

import { useIsFocused } from '../../shell/NavigationService';

/**
 * Returns a function that repeats an animation, and pauses it while the screen is covered. With
 * reduced motion, there is no animation.
 */
export function useLoopingAnimation() {
  const isFocused = useIsFocused();
  const isReducedMotion = useReducedMotion();
  const looping = {
    animationIterationCount: 'infinite',
    animationPlayState: isFocused ? 'running' : 'paused',
  } as const;
  return <const Animation extends object>(animation: Animation) =>
    !isReducedMotion && { ...animation, ...looping };
}
