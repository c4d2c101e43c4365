import { View, type StyleProp, type ViewStyle } from 'react-native';

import { palette } from './palette';

interface JerseyProps {
  width?: number | string;
  height?: number | string;
  style?: StyleProp<ViewStyle>;
}

/** Stands for a team without a picture. */
export function Jersey({ width = 25, height = 25, style }: JerseyProps) {
  const size = { width: Number(width), height: Number(height) };
  return <View style={[size, { marginRight: 4, backgroundColor: palette.emptyState }, style]} />;
}
