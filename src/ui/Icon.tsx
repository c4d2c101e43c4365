import { View, type StyleProp, type ViewStyle } from 'react-native';

import { SvgDrawing } from './SvgDrawing';

interface IconProps {
  /** An SVG text from `icons.ts`. */
  name?: string;
  width?: number | string;
  height?: number | string;
  fillColor?: string;
  mr?: number;
  ml?: number;
  mt?: number;
  style?: StyleProp<ViewStyle>;
}

export function Icon({ name, width, height, fillColor, mr = 0, ml = 0, mt = 0, style }: IconProps) {
  return (
    <View style={[{ marginRight: mr, marginLeft: ml, marginTop: mt }, style]}>
      <SvgDrawing
        svg={name}
        width={width || '30'}
        height={height || '30'}
        fill={fillColor || '#FFF'}
      />
    </View>
  );
}
