import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import type { Actions } from '../../api';
import { callAllEvents } from '../../core/analytics';
import { device } from '../../platform/device';
import { permissions } from '../../platform/permissions';
import { Button } from '../../ui/Button';
import { useBackButton } from '../../ui/hooks/useBackButton';
import { Container } from '../../ui/layout/Container';
import { promptOpenSettings } from '../../ui/permissions/promptOpenSettings';
import { TextView } from '../../ui/TextView';
import type { Navigation } from '../NavigationService';
import { apkUrl } from './downloadApk';

interface Props {
  from?: 'download_app';
  hideModal?: () => void;
  navigation: Pick<Navigation, 'navigate' | 'getParam'>;
  actions: Pick<Actions, 'sendOTP'>;
}

const storage = 'Storage (Photos and Media)';

/** Asks for the storage permission, which older versions of Android need to save the APK. */
export function Permission({ from, hideModal, navigation, actions }: Props) {
  const mobile = navigation.getParam<string | undefined>('mobile_number');
  useBackButton(() => true);

  async function requestPermission(): Promise<void> {
    callAllEvents('sms_permission', false, { mobile });
    const response = await permissions.request('WRITE_EXTERNAL_STORAGE');
    if (response === 'granted') hideModal?.();
    else
      promptOpenSettings(
        storage,
        `Go to App Permissions and allow ${storage} to download Zorvani apk.`,
      );
  }

  function continueWithoutPermission(): void {
    callAllEvents('sms_manual', false, { mobile });
    if (from === 'download_app') void device.openUrl(apkUrl).catch(() => {});
    else void actions.sendOTP(mobile ?? '', 'Otp', navigation, 'Permission');
  }

  return (
    <Container>
      <Animated.View entering={FadeIn.delay(50)} style={styles.page}>
        <View style={styles.middle}>
          <Image source={require('../../imagesv2/shell/storage.svg')} style={styles.picture} />
          <TextView h2 align="center" mt={24} accessibilityRole="header">
            Storage Permission required.
          </TextView>
          <TextView small align="center" mt={8} mb={32} lineHeight={20} opacity={0.8}>
            To download latest apk update file &amp; install, it requires your storage permission to
            save file.
          </TextView>
          <Button
            tertiary
            width={240}
            label="ALLOW PERMISSION"
            onPress={() => void requestPermission().catch(() => {})}
          />
        </View>
        <Button hyperlink style={styles.link} onPress={continueWithoutPermission}>
          <TextView small underline>
            {from === 'download_app' ? 'No, download apk from website' : "No, I'll enter manually."}
          </TextView>
        </Button>
      </Animated.View>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 16 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 220, height: 180 },
  link: { minHeight: 44, alignSelf: 'center' },
});
