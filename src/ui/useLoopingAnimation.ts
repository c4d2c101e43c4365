import { useReducedMotion } from 'react-native-reanimated';

import { useIsFocused } from '../shell/NavigationService';

/**
 * Makes a motion one without end: it rests where the screen is covered, and there is none for who wants less
 * motion.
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
