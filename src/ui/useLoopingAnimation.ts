import { useReducedMotion } from 'react-native-reanimated';

import { useIsFocused } from '../shell/NavigationService';

/**
 * Makes a motion one without end: it rests where the screen is covered, and there is none for who wants less
 * motion.
 */
export function useLoopingAnimation() {
  const isFocused = useIsFocused();
  const isStill = useReducedMotion();
  const endless = {
    animationIterationCount: 'infinite',
    animationPlayState: isFocused ? 'running' : 'paused',
  } as const;
  return <const Motion extends object>(motion: Motion) => !isStill && { ...motion, ...endless };
}
