import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { palette } from './palette';

/** A thin bar at the left edge of a row: this player plays. */
export function Indicator({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.bar, style]} />;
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
