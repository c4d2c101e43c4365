import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import type { LayerProps } from './layerProps';

/** Holds layers that lie upon each other. */
export const Layers = ({ children }: PropsWithChildren) => (
  <View style={styles.layers}>{children}</View>
);

// The browser passes over what is hidden this way: no layout, no focus, and scrolled lists stay scrolled.
const hidden = { contentVisibility: 'hidden' } as ViewStyle;

/**
 * A hidden layer keeps its screens. The layer itself is not what gets hidden: Chromium then forgets now
 * and then to lay out the one that comes on top, and the user sees an empty page.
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
  // Not "hidden": the browser would scroll there to a field that has the focus before its screen has arrived.
  layers: { flex: 1, overflow: 'clip' } as unknown as ViewStyle,
  content: { flex: 1 },
  // Another tab's layer may lie over the one in view.
  untouchable: { pointerEvents: 'none' },
});
