import { View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

import { TextView } from './TextView';

interface TooltipProps {
  text?: string;
  placement?: string;
  arrow?: StyleProp<ViewStyle>;
  top?: number;
  left?: number;
  right?: number;
  width?: DimensionValue;
  height?: number;
  textPh?: number;
  textph?: number;
  style?: StyleProp<ViewStyle>;
  /** With any value, the bubble stands still at first. */
  animation?: boolean;
}

export function Tooltip(props: TooltipProps) {
  const { text, top, left, right, width = 100, height = 40, textPh, textph, style } = props;
  return (
    <View
      style={[
        style,
        { position: 'absolute', zIndex: 1600, top: top || 60 },
        { left: left || undefined, right: right || undefined },
        { width, minHeight: height, paddingHorizontal: textPh },
        { justifyContent: 'center', borderRadius: 5, backgroundColor: '#FEE646' },
      ]}
    >
      <TextView smallBold align="center" ph={textph} style={{ color: '#000' }}>
        {text}
      </TextView>
    </View>
  );
}
