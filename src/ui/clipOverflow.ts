import { Platform, type ViewStyle } from 'react-native';

/**
 * Hides what does not fit. A browser scrolls what is merely "hidden" as soon as something out of sight gets
 * the focus, and pages that lie side by side would stay shifted.
 */
export const clipOverflow = {
  overflow: Platform.OS === 'web' ? 'clip' : 'hidden',
} as ViewStyle;
