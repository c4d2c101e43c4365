import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '../theme/palette';

/** In points, from the upper edge. The page fades out over this height. */
const FADE_HEIGHT = 52;
const BUTTON_HEIGHT = 60;

interface FloatingFooterProps {
  paddingTop?: number;
  children: ReactNode;
}

/** Keeps a button visible above the end of a page, which scrolls behind it. */
export const FloatingFooter = ({ paddingTop = 32, children }: FloatingFooterProps) => (
  <View style={[styles.foot, { paddingTop: paddingTop }]}>
    {/* On phones, only React Native's own views let touches pass through. */}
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
