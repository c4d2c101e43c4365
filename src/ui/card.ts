import type { ViewStyle } from 'react-native';

import { palette } from './palette';

/** What cards look like: a step lighter than the ground, with a thin edge and round corners. */
export const card: ViewStyle = {
  borderWidth: 1,
  borderColor: palette.hairline,
  borderRadius: 12,
  backgroundColor: palette.card,
};
