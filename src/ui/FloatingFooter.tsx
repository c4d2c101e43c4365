import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from './palette';

/** From its upper edge on, the page fades over so many points. */
const FADE_HEIGHT = 52;
/** A button and the air under it. */
const BUTTON_HEIGHT = 60;

interface FloatingFooterProps {
  /** How far it reaches above the button. */
  paddingTop?: number;
  children: ReactNode;
}

/** Holds a button over the end of a page, which scrolls away behind it. */
export const FloatingFooter = ({ paddingTop = 32, children }: FloatingFooterProps) => (
  <View style={[styles.foot, { paddingTop: paddingTop }]}>
    {/* On phones only views of React Native's own let touches through. */}
    <View style={styles.fade}>
      <LinearGradient
        colors={['rgba(14, 21, 39, 0)', palette.background]}
        locations={[0, FADE_HEIGHT / (paddingTop + BUTTON_HEIGHT)]}
        style={styles.full}
      />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 16,
    paddingBottom: 12,
    pointerEvents: 'box-none',
  },
  fade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  full: { flex: 1 },
});
