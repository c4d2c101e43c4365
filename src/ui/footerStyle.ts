import { StyleSheet, type ViewStyle } from 'react-native';

import { palette } from './palette';

/** What stands under a page's scrolling part, for its main button. */
export const footerStyle: ViewStyle = {
  paddingVertical: 12,
  paddingHorizontal: 16,
  borderTopWidth: StyleSheet.hairlineWidth,
  borderTopColor: palette.divider,
};
