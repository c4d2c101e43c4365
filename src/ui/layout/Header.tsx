/*
 * Lays out the top bar of a screen as a row, with `Left`, `Body` and `Right` as its slots. By
 * default the side slots are 50 points wide, and the body takes the width that remains between
 * them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { TextView } from '../TextView';
import { bold } from '../theme/fonts';
import { palette } from '../theme/palette';

interface HeaderProps {
  height?: number;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

interface SlotProps {
  customStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

interface TitleProps {
  customStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/**
 * Equals the height of the side slots, so they fill a default header exactly.
 */
const headerHeight = 50;

/**
 * `height` is only a minimum: taller content makes the bar grow. `style` comes last and can
 * override both the height and the colour.
 */
export function Header({
  height = headerHeight,
  bgColor = palette.darkforeground,
  style,
  children,
}: HeaderProps) {
  return (
    <View style={[styles.header, { minHeight: height, backgroundColor: bgColor }, style]}>
      {children}
    </View>
  );
}

/** `customStyle` replaces the default style. In the other slots it extends it. */
export function Left({ customStyle, children }: SlotProps) {
  return <View style={customStyle ?? styles.side}>{children}</View>;
}

export function Body({ customStyle, children }: SlotProps) {
  return <View style={[styles.body, customStyle]}>{children}</View>;
}

export function Title({ customStyle, children }: TitleProps) {
  return (
    <TextView accessibilityRole="header" style={[styles.title, customStyle]}>
      {children}
    </TextView>
  );
}

/**
 * As wide as `Left` by default, which keeps a centred title in the middle of the screen. A
 * `customStyle` with another width shifts the title.
 */
export function Right({ customStyle, children }: SlotProps) {
  return <View style={[styles.side, customStyle]}>{children}</View>;
}

const styles = StyleSheet.create({
  header: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
  },
  side: { width: 50, height: 50, justifyContent: 'center' },
  body: { flex: 1, justifyContent: 'center' },
  title: { fontFamily: bold, fontSize: 18, color: '#FFF', textAlign: 'center' },
});
