import type { ViewStyle } from 'react-native';

/** A message beside the face of who wrote it. */
export const messageRowStyle: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'flex-end',
  gap: 7,
  paddingVertical: 5,
  paddingHorizontal: 12,
};
