import { Platform, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

import { palette } from './palette';

export interface ButtonVariant {
  primary?: boolean;
  secondary?: boolean;
  tertiary?: boolean;
  quaternary?: boolean;
  rounded?: boolean;
  hyperlink?: boolean;
  sm?: boolean;
  /** With `primary`: the button at the bottom of a chat card. */
  chat?: boolean;
  width?: DimensionValue;
  height?: DimensionValue;
  bgColor?: string;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
}

const shadow: ViewStyle | undefined = Platform.select({
  ios: {
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.3,
    shadowRadius: 4.65,
  },
});

/** A border, since the colour is close to the screen's background. */
const hairline: ViewStyle = { borderWidth: 1, borderColor: palette.divider };

export function buttonStyle(variant: ButtonVariant, isDimmed: boolean): StyleProp<ViewStyle> {
  const { width, height, borderRadius = variant.sm ? 20 : 25, style } = variant;
  const dim: ViewStyle | false = isDimmed && { opacity: 0.4 };
  const bar: ViewStyle = variant.sm
    ? { ...shadow, height: 40, paddingHorizontal: 10 }
    : { ...shadow, height: 50, paddingHorizontal: width === undefined ? 30 : 10 };

  if (variant.primary && variant.chat) {
    const corners = { borderBottomLeftRadius: 10, borderBottomRightRadius: 10 };
    return [bar, corners, { width: '100%', backgroundColor: palette.primary, opacity: 0.8 }, style];
  }
  if (variant.primary) {
    const backgroundColor = palette.primary;
    return [bar, { width: width ?? '100%', backgroundColor, borderRadius }, dim, style];
  }
  if (variant.secondary) {
    const backgroundColor = palette.buttonGreen;
    return [bar, { width: '100%', backgroundColor }, style, { borderRadius }, dim];
  }
  if (variant.tertiary) {
    const size: ViewStyle = { minWidth: width ?? 20, height: height ?? 50 };
    return [bar, size, { backgroundColor: '#FFF', borderRadius: 40 }, dim, style];
  }
  if (variant.quaternary) {
    const quiet = { ...hairline, backgroundColor: '#121A30' };
    return [bar, quiet, { width: width ?? '100%', borderRadius }, dim, style];
  }
  if (variant.rounded) {
    const size: ViewStyle = { width: width ?? 50, height: height ?? 50 };
    const radius = typeof size.width === 'number' ? size.width / 2 : 25;
    const backgroundColor = variant.bgColor ?? '#FFF';
    return [shadow, size, { backgroundColor, borderRadius: radius }, dim, style];
  }
  if (variant.hyperlink) {
    return [{ minHeight: 44, paddingHorizontal: 8, paddingVertical: 10 }, style, dim];
  }
  return style;
}
