import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { palette } from './palette';

interface IndicatorProps {
  /** What it says, for those who do not see it. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** A thin bar at the left edge of a row: this player plays. */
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
