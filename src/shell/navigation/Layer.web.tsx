import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import type { LayerProps } from './layerProps';

export const Layers = ({ children }: PropsWithChildren) => (
  <View style={styles.layers}>{children}</View>
);

// Skips layout and focus of hidden screens, but keeps their scroll positions.
const hidden = { contentVisibility: 'hidden' } as ViewStyle;

/**
 * Hides the content instead of the layer itself: Chromium sometimes skips the layout of a layer
 * that becomes visible, which leaves an empty page.
 */
export const Layer = ({ display, children }: LayerProps) => (
  <View
    aria-hidden={display === 'hidden'}
    style={[StyleSheet.absoluteFill, display === 'hidden' && styles.untouchable]}
  >
    <View style={[styles.content, display === 'hidden' && hidden]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  // Not "hidden": browsers would then scroll to a focused field before its screen has finished its
  // animation.
  layers: { flex: 1, overflow: 'clip' } as unknown as ViewStyle,
  content: { flex: 1 },
  // The layer of another tab may be in front of the visible one.
  untouchable: { pointerEvents: 'none' },
});
