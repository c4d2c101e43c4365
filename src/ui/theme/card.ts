import type { ViewStyle } from 'react-native';

import { palette } from './palette';

export const card: ViewStyle = {
  borderWidth: 1,
  borderColor: palette.hairline,
  borderRadius: 12,
  backgroundColor: palette.card,
};
