/*
 * Stacks a coloured root view, a paper image and an optional background, then puts the children on
 * top, inside a safe area. The offline modal and `ServiceStatus` come after the children in that
 * area, so they are drawn over them. `ServiceStatus` receives the same props as the container,
 * which lets a screen switch its cover through the maintenance props.
 */
import { Image } from 'expo-image';
import { useContext, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { SafeAreaView, type Edge } from 'react-native-safe-area-context';

import { AccountBlockedModal } from '../account/AccountBlockedModal';
import { FullScreenModal } from '../overlays/FullScreenModal';
import { NoInternetModal } from '../overlays/NoInternetModal';
import { palette } from '../theme/palette';
import { HasTabBarContext } from './HasTabBarContext';
import { MaintenanceBreak } from './MaintenanceBreak';

export interface ContainerProps {
  children?: ReactNode;
  bgColor?: string;
  /** Rendered behind the whole screen, including the system bars. */
  background?: ReactNode;
  style?: StyleProp<ViewStyle>;
  maintenanceStatus?: boolean;
  /** Takes precedence over `maintenanceStatus`. */
  breakMaintenance?: boolean;
  description?: string;
  retry?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/**
 * Leaves out the bottom edge, since the tab bar already makes room for the navigation bar. With
 * it, the gap would appear twice.
 */
const edgesAboveTabBar: readonly Edge[] = ['top', 'left', 'right'];

/**
 * The root of every screen. Covers it while the phone is offline or the servers are under
 * maintenance.
 */
export function Container(props: ContainerProps) {
  const { bgColor = palette.background, style, background, onLayout, children } = props;
  // Without a provider this is false. `edges` is then undefined, which SafeAreaView takes as all
  // four edges.
  const hasTabsBelow = useContext(HasTabBarContext);
  return (
    <View onLayout={onLayout} style={[styles.full, { backgroundColor: bgColor }, style]}>
      <Image
        source={require('../../imagesv2/ui/paper_bg.svg')}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      {background}
      <SafeAreaView edges={hasTabsBelow ? edgesAboveTabBar : undefined} style={styles.full}>
        {/* Keeps absolutely positioned children clear of the system bars, too. */}
        <View style={styles.full}>
          {children}
          <NoInternetModal />
          <ServiceStatus {...props} />
        </View>
      </SafeAreaView>
    </View>
  );
}

/**
 * Renders at most one cover. Both flags are optional, so a screen that passes neither gets none.
 */
function ServiceStatus(props: ContainerProps) {
  const { breakMaintenance, maintenanceStatus, description, retry } = props;
  if (breakMaintenance) return <AccountBlockedModal hideConfirmButton />;
  if (!maintenanceStatus) return null;
  // The arrow function gives `MaintenanceBreak` the callback it requires. If the screen passed no
  // `retry`, pressing the button does nothing.
  return (
    <FullScreenModal>
      <MaintenanceBreak description={description} retry={() => retry?.()} />
    </FullScreenModal>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
