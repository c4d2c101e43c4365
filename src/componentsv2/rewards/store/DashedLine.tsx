import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';

interface DashedLineProps {
  isUpright?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Phones draw no dashes on one side of a box alone. */
export const DashedLine = ({ isUpright = false, style }: DashedLineProps) => (
  <View style={[isUpright ? styles.upright : styles.level, style]}>
    <Svg width="100%" height="100%">
      <Line
        x1="0"
        y1="0"
        x2={isUpright ? '0' : '100%'}
        y2={isUpright ? '100%' : '0'}
        stroke="#fff"
        strokeOpacity={0.4}
        strokeWidth={2}
        strokeDasharray="4 3"
      />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  upright: { width: 1, alignSelf: 'stretch' },
  level: { height: 1, alignSelf: 'stretch' },
});
