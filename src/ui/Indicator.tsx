import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { palette } from './theme/palette';

interface IndicatorProps {
  /** For screen readers. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** A thin bar at the left edge of a row, which marks players in the lineup. */
export function Indicator({ label, style }: IndicatorProps) {
  return <View accessibilityLabel={label} style={[styles.bar, style]} />;
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    width: 4,
    height: '100%',
    backgroundColor: palette.secondary,
  },
});
