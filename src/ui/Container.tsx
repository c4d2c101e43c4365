import type { ReactNode } from 'react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { palette } from './palette';

interface ContainerProps {
  children?: ReactNode;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  maintenanceStatus?: boolean;
  /** Wins over `maintenanceStatus`. */
  breakMaintenance?: boolean;
  /** Text of the maintenance screen. */
  description?: string;
  retry?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** The root of a screen. */
export function Container({ children, bgColor, style, onLayout }: ContainerProps) {
  const backgroundColor = bgColor ?? palette.background;
  return (
    <SafeAreaView onLayout={onLayout} style={[{ flex: 1, backgroundColor }, style]}>
      {children}
    </SafeAreaView>
  );
}
