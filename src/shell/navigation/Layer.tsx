import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Screen, ScreenContainer } from 'react-native-screens';

import type { LayerProps } from './layerProps';

export const Layers = ({ children }: PropsWithChildren) => (
  <ScreenContainer style={styles.layers}>{children}</ScreenContainer>
);

const activityStates = { hidden: 0, animating: 1, visible: 2 } as const;

/**
 * While a layer is hidden, Android detaches its views and frees their images. Its screens stay
 * mounted.
 */
export const Layer = ({ display, children }: LayerProps) => (
  <Screen
    activityState={activityStates[display]}
    aria-hidden={display === 'hidden'}
    style={StyleSheet.absoluteFill}
  >
    {children}
  </Screen>
);

const styles = StyleSheet.create({ layers: { flex: 1, overflow: 'hidden' } });
