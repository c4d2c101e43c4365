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

import { AccountBlockedModal } from './AccountBlockedModal';
import { FullScreenModal } from './FullScreenModal';
import { HasTabBarContext } from './HasTabBarContext';
import { MaintenanceBreak } from './MaintenanceBreak';
import { NoInternetModal } from './NoInternetModal';
import { palette } from './palette';

export interface ContainerProps {
  children?: ReactNode;
  bgColor?: string;
  /** Lies behind the whole screen, and behind the system's bars. */
  background?: ReactNode;
  style?: StyleProp<ViewStyle>;
  maintenanceStatus?: boolean;
  /** Wins over `maintenanceStatus`. */
  breakMaintenance?: boolean;
  /** Text of the maintenance screen. */
  description?: string;
  retry?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

const edgesAboveTabBar: readonly Edge[] = ['top', 'left', 'right'];

/** The root of a screen, with what covers every screen: no connection, maintenance, a longer break. */
export function Container(props: ContainerProps) {
  const { bgColor = palette.background, style, background, onLayout, children } = props;
  const hasTabsBelow = useContext(HasTabBarContext);
  return (
    <View onLayout={onLayout} style={[styles.full, { backgroundColor: bgColor }, style]}>
      <Image
        source={require('../imagesv2/ui/paper_bg.svg')}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      {background}
      <SafeAreaView edges={hasTabsBelow ? edgesAboveTabBar : undefined} style={styles.full}>
        {/* What has a fixed place on the screen keeps clear of the system's bars, too. */}
        <View style={styles.full}>
          {children}
          <NoInternetModal />
          <ServiceStatus {...props} />
        </View>
      </SafeAreaView>
    </View>
  );
}

function ServiceStatus(props: ContainerProps) {
  const { breakMaintenance, maintenanceStatus, description, retry } = props;
  if (breakMaintenance) return <AccountBlockedModal hideConfirmButton />;
  if (!maintenanceStatus) return null;
  return (
    <FullScreenModal>
      <MaintenanceBreak description={description} retry={() => retry?.()} />
    </FullScreenModal>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
