import { Image } from 'expo-image';
import { useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { onReconnect } from '../core/async/onReconnect';
import { device } from '../platform/device';
import { loaderAnimation } from '../ui/animations/loaderAnimations';
import { LottieLoader } from '../ui/animations/LottieLoader';
import { Container } from '../ui/layout/Container';
import { Delayed } from '../ui/layout/Delayed';
import { startUp } from './startUp';
import type { AppScreenProps } from './wrappers';

/** Shows the splash image until the start route is known. */
export function AuthLoading({ actions, navigation }: AppScreenProps) {
  const [serverMaintenance, setServerMaintenance] = useState(false);
  const [start] = useState(() => startUp(actions, navigation.navigate, setServerMaintenance));

  useEffect(() => onReconnect(() => void start.loadProfile()), [start]);
  // Runs before the image is loaded, since most starts take only a moment.
  useLayoutEffect(() => {
    void start.run();
    if (device.os !== 'ios') return;
    const timer = setTimeout(() => void start.bootstrap(), 10);
    return () => clearTimeout(timer);
  }, [start]);

  return (
    <Container
      bgColor="#000"
      background={
        <Image
          accessibilityLabel="Zorvani"
          source={require('../imagesv2/shell/splash.svg')}
          contentFit="cover"
          style={styles.picture}
        />
      }
      maintenanceStatus={serverMaintenance}
      retry={() => void start.checkForAPKUpdates()}
    >
      <Delayed waitBeforeShow={200}>
        <View
          accessibilityRole="progressbar"
          accessibilityLabel="Loading"
          collapsable={false}
          style={styles.loader}
        >
          <LottieLoader source={loaderAnimation} loop />
        </View>
      </Delayed>
    </Container>
  );
}

const styles = StyleSheet.create({
  picture: {
    position: 'absolute',
    top: -33,
    left: 0,
    right: 0,
    bottom: 0,
  },
  loader: { position: 'absolute', bottom: 25, alignSelf: 'center', width: 100, height: 50 },
});
