/*
 * Puts a message's parts side by side, aligned at the bottom.
 */
import type { ViewStyle } from 'react-native';

export const messageRowStyle: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'flex-end',
  gap: 7,
  paddingVertical: 5,
  paddingHorizontal: 12,
};
