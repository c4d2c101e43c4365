import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from './palette';
import { ScreenModal } from './ScreenModal';

interface FullScreenModalProps {
  /** The screen beneath shines through. */
  transparent?: boolean;
  children?: ReactNode;
}

/**
 * Covers the whole screen for as long as it is mounted and its screen has the focus. The back button
 * neither closes it nor passes it.
 */
export const FullScreenModal = ({ transparent, children }: FullScreenModalProps) => (
  <ScreenModal>
    <View style={[styles.full, !transparent && styles.opaque]}>{children}</View>
  </ScreenModal>
);

const styles = StyleSheet.create({
  full: { flex: 1 },
  opaque: { backgroundColor: palette.background },
});
