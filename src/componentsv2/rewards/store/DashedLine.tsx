import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';

interface DashedLineProps {
  isVertical?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** An SVG, since Android cannot render a dashed border on only one side. */
export const DashedLine = ({ isVertical = false, style }: DashedLineProps) => (
  <View style={[isVertical ? styles.vertical : styles.horizontal, style]}>
    <Svg width="100%" height="100%">
      <Line
        x1="0"
        y1="0"
        x2={isVertical ? '0' : '100%'}
        y2={isVertical ? '100%' : '0'}
        stroke="#fff"
        strokeOpacity={0.4}
        strokeWidth={2}
        strokeDasharray="4 3"
      />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  vertical: { width: 1, alignSelf: 'stretch' },
  horizontal: { height: 1, alignSelf: 'stretch' },
});
