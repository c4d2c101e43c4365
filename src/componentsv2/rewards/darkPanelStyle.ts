import type { ViewStyle } from 'react-native';

/** A dark background for white text, which is unreadable on most memes and rewards. */
export const darkPanelStyle: ViewStyle = {
  borderRadius: 8,
  backgroundColor: 'rgba(6, 6, 34, 0.5)',
};
