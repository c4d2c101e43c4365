import type { ViewStyle } from 'react-native';

/** White cannot be read on most colours of memes and rewards: text stands on this. */
export const panel: ViewStyle = { borderRadius: 8, backgroundColor: 'rgba(6, 6, 34, 0.5)' };
