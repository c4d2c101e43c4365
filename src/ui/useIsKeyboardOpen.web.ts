import { useWindowDimensions } from 'react-native';

import { palette } from './palette';

/** Browsers don't tell of a keyboard, but the page is much lower over it. */
export const useIsKeyboardOpen = (): boolean =>
  useWindowDimensions().height < 0.8 * palette.windowHeight;
