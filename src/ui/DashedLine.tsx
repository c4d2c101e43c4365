import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

/** Parts what belongs together. */
export const DashedLine = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.line, style]}>
    <View style={styles.dashes} />
  </View>
);

const styles = StyleSheet.create({
  line: { height: 1, overflow: 'hidden' },
  // In a colour that lets something through, Android draws dashes only around a whole box with round
  // corners: all but its upper edge is cut off.
  dashes: {
    height: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: 'rgba(255, 255, 255, 0.3)',
    borderRadius: 1,
  },
});
