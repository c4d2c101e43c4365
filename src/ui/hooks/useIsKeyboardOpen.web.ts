import { useWindowDimensions } from 'react-native';

import { palette } from '../theme/palette';

/** Browsers don't report the keyboard, but the page becomes much lower when it opens. */
export const useIsKeyboardOpen = (): boolean =>
  useWindowDimensions().height < 0.8 * palette.windowHeight;
