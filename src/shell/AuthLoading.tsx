import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { device } from '../platform/device';
import { network } from '../platform/network';
import { loaderAnimation } from '../ui/loaderAnimations';
import { palette } from '../ui/palette';
import { Container } from '../ui/Container';
import { LottieLoader } from '../ui/LottieLoader';
import { startUp } from './startUp';
import type { AppScreenProps } from './wrappers';

/** The first picture, up until it is clear where the user goes. */
export function AuthLoading({ actions, navigation }: AppScreenProps) {
  const [serverMaintenance, setServerMaintenance] = useState(false);
  const [start] = useState(() => startUp(actions, navigation.navigate, setServerMaintenance));

  useEffect(() => network.subscribe(start.followConnection), [start]);
  useEffect(() => {
    void start.run();
    if (device.os !== 'ios') return;
    const timer = setTimeout(() => void start.bootstrap(), 10);
    return () => clearTimeout(timer);
  }, [start]);

  return (
    <Container
      bgColor="#000"
      maintenanceStatus={serverMaintenance}
      retry={() => void start.checkForAPKUpdates()}
    >
      <Image
        accessibilityLabel="Zorvani"
        source={require('../imagesv2/shell/splash.svg')}
        contentFit="cover"
        style={styles.picture}
      />
      <View accessibilityRole="progressbar" accessibilityLabel="Loading" style={styles.loader}>
        <LottieLoader source={loaderAnimation} loop />
      </View>
    </Container>
  );
}

const styles = StyleSheet.create({
  picture: {
    position: 'absolute',
    top: -33,
    left: 0,
    right: 0,
    height: palette.windowHeight + 33,
  },
  loader: { position: 'absolute', bottom: 25, alignSelf: 'center', width: 100, height: 50 },
});
