import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ScreenModal } from './ScreenModal';

interface BackdropProps {
  /** Without it, the back button does nothing. */
  onBack?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const Backdrop = ({ onBack, style, children }: BackdropProps) => (
  <ScreenModal onBack={onBack}>
    <View style={[styles.veil, style]}>{children}</View>
  </ScreenModal>
);

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: 'rgba(0,0,0,0.8)' },
});
