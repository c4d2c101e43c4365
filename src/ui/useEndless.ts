import { useReducedMotion } from 'react-native-reanimated';

import { useScreenFocus } from '../shell/NavigationService';

/**
 * Gives the style of a motion without end: it rests where the screen is covered, and there is none for who
 * wants less motion.
 */
export function useEndless() {
  const isFocused = useScreenFocus();
  const isStill = useReducedMotion();
  return <const Motion extends object>(motion: Motion) =>
    !isStill && ({ ...motion, animationPlayState: isFocused ? 'running' : 'paused' } as const);
}
