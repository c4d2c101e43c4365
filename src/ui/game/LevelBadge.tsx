import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { SvgDrawing } from '../SvgDrawing';
import { TextView } from '../TextView';
import { tabular } from '../theme/fonts';
import { badgeIcons } from '../theme/icons';
import { levelColor } from '../theme/levelColors';

interface LevelBadgeProps {
  level?: number | string | null;
  size?: number;
  color?: string;
  light?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function LevelBadge({ level, size = 24, color, light, style }: LevelBadgeProps) {
  // Two digits would not fit into a small badge.
  const fontSize = size < 24 && Number(level) > 9 ? Math.round(size * 0.6) : undefined;
  return (
    <View style={[styles.badge, { width: size, height: size }, style]}>
      <SvgDrawing
        svg={badgeIcons.level}
        width={size}
        height={size}
        fill={color ?? levelColor(level)}
        style={StyleSheet.absoluteFill}
      />
      <TextView smallBold={!light} extraSmallLight={light} fontSize={fontSize} style={tabular}>
        {level}
      </TextView>
    </View>
  );
}

const styles = StyleSheet.create({ badge: { alignItems: 'center', justifyContent: 'center' } });
