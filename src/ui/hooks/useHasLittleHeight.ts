import { useWindowDimensions } from 'react-native';

import { useIsKeyboardOpen } from './useIsKeyboardOpen';

/** In points. Lower than all phones, and higher than half of the highest one. */
const MIN_HEIGHT = 500;

/**
 * True while the keyboard is open, or another app covers half of the screen. There is only room for
 * what the user reads or types.
 */
export function useHasLittleHeight(): boolean {
  const isKeyboardOpen = useIsKeyboardOpen();
  return useWindowDimensions().height < MIN_HEIGHT || isKeyboardOpen;
}
