import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '../theme/palette';
import { ScreenModal } from './ScreenModal';

interface FullScreenModalProps {
  transparent?: boolean;
  children?: ReactNode;
}

/**
 * Covers the whole screen while it is mounted and its screen has the focus. The back button does
 * nothing.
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
