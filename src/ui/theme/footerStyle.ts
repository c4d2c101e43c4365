import { StyleSheet, type ViewStyle } from 'react-native';

import { palette } from './palette';

export const footerStyle: ViewStyle = {
  paddingVertical: 12,
  paddingHorizontal: 16,
  borderTopWidth: StyleSheet.hairlineWidth,
  borderTopColor: palette.divider,
};
