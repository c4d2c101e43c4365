import { Platform, type ViewStyle } from 'react-native';

/**
 * Hides overflowing content. With "hidden", a browser would scroll to an invisible element that
 * gets the focus, and pages side by side would stay shifted.
 */
export const clipOverflow = {
  overflow: Platform.OS === 'web' ? 'clip' : 'hidden',
} as ViewStyle;
