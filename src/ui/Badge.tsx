import { StyleSheet, View } from 'react-native';

import { TextView } from './TextView';
import { bold, tabular } from './theme/fonts';
import { palette } from './theme/palette';

interface BadgeProps {
  count?: number | string;
  sm?: boolean;
  md?: boolean;
  success?: boolean;
  danger?: boolean;
  bgColor?: string;
}

export function Badge({ count = 0, sm, md, success, danger, bgColor }: BadgeProps) {
  const size = (sm && 12) || (md && 16) || 20;
  const backgroundColor = (success && 'green') || (danger && palette.darkred) || bgColor;
  const fontSize = sm || md ? 10 : 12;

  return (
    <View
      style={[
        styles.disc,
        { minWidth: size, height: size, borderRadius: size / 2, backgroundColor },
      ]}
    >
      <TextView style={[styles.count, { fontSize, lineHeight: size }]}>{Number(count)}</TextView>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { paddingHorizontal: 3, alignItems: 'center', justifyContent: 'center' },
  count: { ...tabular, fontFamily: bold, color: '#fff', textAlign: 'center' },
});
