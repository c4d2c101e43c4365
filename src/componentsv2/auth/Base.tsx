/*
 * Shows the opening screen: an onboarding scene with a logo and, after a short delay, a button
 * that leads to the number entry. Mounting starts the delay, loads the recent activities and, if
 * the screen has focus, begins to poll them; on iOS it also asks for push permission. The interval
 * is held in a ref because two places stop it, the effect's cleanup and the press of the button.
 * The scene is mounted only while the screen is focused.
 */
import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet, View } from 'react-native';

import { arrow_onboarding } from '../../imagesv2/authentication/arrow_onboarding';
import { device } from '../../platform/device';
import { push } from '../../platform/push';
import { useIsFocused } from '../../shell/NavigationService';
import type { AuthScreenProps } from '../../shell/wrappers';
import { Icon } from '../../ui/Icon';
import { Container } from '../../ui/layout/Container';
import { OnboardingScene } from './start/OnboardingScene';
import { logSignInStep } from './step/logSignInStep';

const BUTTON_DELAY = 1500;
/**
 * In milliseconds, so the activities are polled every 100 seconds.
 */
const POLL_INTERVAL = 100_000;

export function Base({ actions, navigation, commonReducer }: AuthScreenProps) {
  const [disabled, setDisabled] = useState(true);
  // The initializer keeps one animated value for the life of the component. A new value on each
  // render would set the opacity back to 0.
  const [arrow] = useState(() => new Animated.Value(0));
  const polling = useRef<ReturnType<typeof setInterval>>(undefined);
  const isFocused = useIsFocused();

  useEffect(() => {
    const timer = setTimeout(() => {
      // The button is enabled just as it starts to fade in, so it can't be pressed while it is
      // still invisible.
      setDisabled(false);
      // React Native has no native animation driver on the web.
      const useNativeDriver = Platform.OS !== 'web';
      Animated.timing(arrow, { toValue: 1, duration: 300, useNativeDriver }).start();
    }, BUTTON_DELAY);
    void actions.getRecentActivities();
    const poll = () => void actions.getRecentActivities(true);
    if (navigation.isFocused()) polling.current = setInterval(poll, POLL_INTERVAL);
    // The answer isn't used here; the catch only prevents an unhandled rejection.
    if (device.os === 'ios') void push.requestPermission().catch(() => false);
    return () => {
      clearTimeout(timer);
      clearInterval(polling.current);
    };
    // Polls only during the first visit.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  // Stops the polling itself, because the screen can stay mounted under the next one and the
  // cleanup would then not run yet.
  const start = () => {
    navigation.navigate('EnterMobile', { transition: 'bottomTransition' });
    logSignInStep('start_splash_video');
    clearInterval(polling.current);
  };

  return (
    <Container
      bgColor="#000"
      background={isFocused && <OnboardingScene />}
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck(() => void actions.getRecentActivities())}
    >
      <View style={styles.top}>
        <Image
          accessibilityLabel="Zorvani"
          source={require('../../imagesv2/shell/logo.svg')}
          contentFit="contain"
          style={styles.logo}
        />
      </View>
      <Animated.View style={[styles.bottom, { opacity: arrow }]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Start"
          disabled={disabled}
          onPress={start}
          style={styles.arrow}
        >
          <Icon name={arrow_onboarding} width={24} height={24} />
        </Pressable>
      </Animated.View>
    </Container>
  );
}

const styles = StyleSheet.create({
  top: { height: 118, alignItems: 'center', justifyContent: 'center' },
  logo: { width: 180, height: 49 },
  bottom: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
  },
  arrow: {
    width: 64,
    height: 64,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#2C2FB9',
  },
});
