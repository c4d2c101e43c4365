import { memo } from 'react';
import {
  Platform,
  StyleSheet,
  Text,
  type DimensionValue,
  type StyleProp,
  type TextProps,
  type TextStyle,
} from 'react-native';

import { bold, regular } from './theme/fonts';
import { palette } from './theme/palette';

const white = '#FFF';
const dimmed = 'rgba(255,255,255,0.8)';

const variants = StyleSheet.create({
  h1: { fontFamily: bold, fontSize: palette.windowWidth <= 400 ? 20 : 26, color: white },
  h2: { fontFamily: bold, fontSize: 18, color: white },
  h3: { fontFamily: bold, fontSize: 16, color: white },
  body: { fontFamily: regular, fontSize: 14, color: white },
  light: { fontFamily: regular, fontSize: 14, color: dimmed },
  small: { fontFamily: regular, fontSize: 14, color: white },
  smallBold: { fontFamily: bold, fontSize: 14, color: white },
  extraSmall: { fontFamily: regular, fontSize: 12, color: white },
  extraSmallBold: { fontFamily: bold, fontSize: 12, color: white },
  extraSmallLight: { fontFamily: regular, fontSize: 12, color: dimmed },
  btnDark: { fontFamily: bold, fontSize: 16, color: palette.ink, textAlign: 'center' },
  btnBlack: { fontFamily: bold, fontSize: 16, color: '#000000', textAlign: 'center' },
  btnLight: { fontFamily: bold, fontSize: 16, color: '#fff', textAlign: 'center' },
});

const { baseStyle } = StyleSheet.create({
  baseStyle: {
    backgroundColor: 'transparent',
    textDecorationLine: 'none' as const,
    // On phones, text does not shrink to make room for its neighbours, so a long name pushes a
    // number off the screen. Browsers would shrink it and hide the fault.
    ...Platform.select({ web: { flexShrink: 0, maxWidth: '100%' } as const }),
  },
});

type Variant = keyof typeof variants;

// If several variants are set, the first in this order applies.
const order = Object.keys(variants) as Variant[];

/** Margins (m) and padding (p): all sides, horizontal, vertical, or one side. */
type Spacing = {
  [Name in `${'m' | 'p'}${'' | 'h' | 'v' | 't' | 'b' | 'l' | 'r'}`]?: number;
};

export interface TextViewProps extends TextProps, Spacing, Partial<Record<Variant, boolean>> {
  width?: DimensionValue;
  fontSize?: number;
  opacity?: number;
  underline?: boolean;
  strikethrough?: boolean;
  textTransform?: TextStyle['textTransform'];
  align?: TextStyle['textAlign'];
  bgColor?: string;
  borderRadius?: number;
  lineHeight?: number;
  /**
   * Truncates to one, two or three lines, and lets the text shrink to leave room for its
   * neighbours.
   */
  truncate?: boolean;
  truncate2?: boolean;
  truncate3?: boolean;
  style?: StyleProp<TextStyle>;
}

const spacing = (own?: number, axis?: number, all?: number) => own || axis || all || undefined;

const decoration = (underline?: boolean, strikethrough?: boolean) => {
  if (underline && strikethrough) return 'underline line-through';
  if (underline) return 'underline';
  return strikethrough ? 'line-through' : undefined;
};

/**
 * Removes undefined values, which would override the variant or the caller's style. Returns
 * undefined if nothing is left: most texts need no own style, and browsers render them faster
 * without.
 */
function removeUndefined(style: TextStyle): TextStyle | undefined {
  let defined: Record<string, unknown> | undefined;
  for (const [name, value] of Object.entries(style)) {
    if (value !== undefined) (defined ??= {})[name] = value;
  }
  return defined;
}

/**
 * All text of the app. Its size does not depend on the phone's font size setting. Memoized, since
 * lists render hundreds of texts while scrolling.
 */
export const TextView = memo(function TextView({
  width,
  fontSize,
  opacity,
  underline,
  strikethrough,
  textTransform,
  align,
  bgColor,
  borderRadius,
  lineHeight,
  truncate,
  truncate2,
  truncate3,
  m,
  mh,
  mv,
  mt,
  mb,
  ml,
  mr,
  p,
  ph,
  pv,
  pt,
  pb,
  pl,
  pr,
  style,
  ...rest
}: TextViewProps) {
  const variant = order.find((name) => rest[name]) ?? 'small';
  const lines = (truncate && 1) || (truncate2 && 2) || (truncate3 && 3) || undefined;
  const ownStyle = removeUndefined({
    flexShrink: lines && 1,
    width,
    fontSize,
    opacity,
    borderRadius,
    textTransform,
    textAlign: align,
    lineHeight,
    backgroundColor: bgColor,
    textDecorationLine: decoration(underline, strikethrough),
    marginTop: spacing(mt, mv, m),
    marginBottom: spacing(mb, mv, m),
    marginLeft: spacing(ml, mh, m),
    marginRight: spacing(mr, mh, m),
    paddingTop: spacing(pt, pv, p),
    paddingBottom: spacing(pb, pv, p),
    paddingLeft: spacing(pl, ph, p),
    paddingRight: spacing(pr, ph, p),
  });

  // Screen readers do not mention the line through a price.
  const { children } = rest;
  const isOldPrice = strikethrough && typeof children === 'string' && children.startsWith('₹');

  return (
    <Text
      allowFontScaling={false}
      numberOfLines={lines}
      ellipsizeMode="tail"
      accessibilityLabel={isOldPrice ? `was ${children}` : undefined}
      {...rest}
      style={[baseStyle, variants[variant], ownStyle, style]}
    />
  );
});
