import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

export const DashedLine = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.line, style]}>
    <View style={styles.dashes} />
  </View>
);

const styles = StyleSheet.create({
  line: { height: 1, overflow: 'hidden' },
  // With a transparent colour, Android renders dashes only around a whole box with rounded corners.
  // Everything except the upper edge is cut off.
  dashes: {
    height: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: 'rgba(255, 255, 255, 0.3)',
    borderRadius: 1,
  },
});
