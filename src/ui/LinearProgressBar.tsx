import { View } from 'react-native';

import { palette } from './theme/palette';

interface LinearProgressBarProps {
  /** From 0 to 100. */
  percentage: number;
  height?: number;
  stroke?: string;
  strokeOuter?: string;
}

export function LinearProgressBar({
  percentage,
  height = 4,
  stroke = palette.secondary,
  strokeOuter = 'rgba(255, 255, 255, 0.12)',
}: LinearProgressBarProps) {
  const filled = Math.min(Math.max(percentage || 0, 0), 100);
  const barStyle = { height, borderRadius: height / 2 };
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={filled}
      style={[barStyle, { backgroundColor: strokeOuter }]}
    >
      <View style={[barStyle, { width: `${filled}%`, backgroundColor: stroke }]} />
    </View>
  );
}
