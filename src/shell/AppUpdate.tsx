import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';

import { actions } from '../api';
import { exitApp } from '../api/clubTalk/exitApp';
import { fetchVersionFile } from '../api/hostedFiles/versionFile';
import { appStoreUrl, playStoreUrl } from '../core/appStoreUrls';
import { isPlaystoreBuild } from '../core/config';
import { supportEmail } from '../core/supportEmail';
import { isOutdated, type UpdateNotice } from '../core/versionFile';
import { webSite } from '../core/webSite';
import { app } from '../platform/app';
import { device } from '../platform/device';
import { permissions } from '../platform/permissions';
import { updates } from '../platform/updates';
import { Video } from '../platform/video';
import { Button } from '../ui/Button';
import { useBackButton } from '../ui/hooks/useBackButton';
import { Container } from '../ui/layout/Container';
import { LiveRegion } from '../ui/LiveRegion';
import { FullScreenModal } from '../ui/overlays/FullScreenModal';
import { PermissionSetting } from '../ui/permissions/PermissionSetting';
import { TextView } from '../ui/TextView';
import { palette } from '../ui/theme/palette';
import { AppStatusBar } from './AppStatusBar';
import { useIsRouteFocused } from './navigation/navigator';
import { ApkDownloadProgressBar } from './updates/ApkDownloadProgressBar';
import { defaultUpdateImage, downloadApk, installApk } from './updates/downloadApk';
import { getUpdateMethod } from './updates/getUpdateMethod';
import { logForStoredUser } from './updates/logForStoredUser';
import { Permission } from './updates/Permission';
import type { BareScreenProps } from './wrappers';

const openUrl = (url: string): void => void device.openUrl(url).catch(() => {});

/** If the version file has demanded the update by mistake, users must get in once it is corrected. */
async function restartIfCurrent(): Promise<void> {
  const file = await fetchVersionFile();
  if (!file || isOutdated(file)) return;
  updates.allowRestarts();
  updates.restart();
}

/** Users of an outdated native build cannot leave this screen until they install the new one. */
export function AppUpdate({ navigation }: BareScreenProps<UpdateNotice>) {
  const notice = navigation.state.params ?? {};
  const [downloadStarted, setDownloadStarted] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [filePath, setFilePath] = useState('');
  const [showPermissionModal, setShowPermissionModal] = useState(false);
  const isFocused = useIsRouteFocused(navigation.state.key);
  const downloadComplete = filePath !== '';
  const isDownloading = downloadStarted && !downloadComplete;

  // Android keeps the app open in the background when the user leaves it.
  useEffect(() => app.onStateChange((state) => state === 'active' && void restartIfCurrent()), []);
  useBackButton(() => {
    exitApp();
    return true;
  });

  async function download(): Promise<void> {
    setDownloadStarted(true);
    setFailed(false);
    try {
      setFilePath(await downloadApk());
    } catch {
      setDownloadStarted(false);
      setFailed(true);
    }
  }

  async function downloadIfAllowed(): Promise<void> {
    if (await permissions.check('WRITE_EXTERNAL_STORAGE').catch(() => false)) {
      await download();
      return;
    }
    void PermissionSetting('WRITE_EXTERNAL_STORAGE');
    setShowPermissionModal(true);
  }

  function update(): void {
    const method = getUpdateMethod({
      isDownloaded: downloadComplete,
      redirectToWeb: notice.redirect_to_web === true,
      os: device.os,
      apiLevel: device.apiLevel,
      fromStore: isPlaystoreBuild,
    });
    if (method === 'install') installApk(filePath);
    if (method === 'webSite') openUrl(webSite);
    if (method === 'appStore') openUrl(appStoreUrl);
    if (method === 'store') openUrl(playStoreUrl);
    if (method === 'download') void download();
    if (method === 'downloadIfAllowed') void downloadIfAllowed();
    if (['appStore', 'store', 'downloadIfAllowed'].includes(method)) {
      void logForStoredUser('apk_update');
    }
  }

  return (
    <Container>
      <AppStatusBar visible />
      <Image
        accessibilityLabel="Zorvani"
        source={require('../imagesv2/shell/logo.svg')}
        contentFit="contain"
        style={styles.logo}
      />
      {notice.is_video && notice.video_url ? (
        <Video
          source={notice.video_url}
          fit="contain"
          loop
          paused={!isFocused}
          style={styles.media}
        />
      ) : (
        <Image
          source={notice.image_url || defaultUpdateImage}
          contentFit="contain"
          style={styles.media}
        />
      )}

      <View style={[styles.panel, downloadComplete && styles.complete]}>
        <LiveRegion style={styles.texts}>
          {!downloadStarted && (
            <TextView h2 align="center" accessibilityRole="header">
              Big Update Available!
            </TextView>
          )}
          {isDownloading && <StatusTitle>Downloading Update... ⏬</StatusTitle>}
          {downloadComplete && <StatusTitle>APK Downloaded Successfully !</StatusTitle>}
          {downloadComplete && notice.show_help_desk_query && (
            <TextView small align="center">
              If any queries, please contact us on{' '}
              <TextView
                smallBold
                underline
                accessibilityRole="link"
                onPress={() => openUrl(`mailto:${supportEmail}?subject=support`)}
              >
                {supportEmail}
              </TextView>
            </TextView>
          )}
          {!downloadComplete && (
            <TextView small align="center" lineHeight={20} opacity={0.8}>
              Elevate your fantasy sports experience with our latest features and improvements.
            </TextView>
          )}
          {hasFailed && (
            <TextView small align="center" style={styles.failure}>
              The update could not be downloaded. Check your connection and the free space on your
              phone, and try again.
            </TextView>
          )}
        </LiveRegion>
        {isDownloading && <ApkDownloadProgressBar started />}
      </View>
      {!isDownloading && (
        <View style={styles.dock}>
          <Button
            primary
            label={downloadComplete ? 'Install' : 'Update now to play'}
            textTransform="uppercase"
            onPress={update}
          />
        </View>
      )}

      {showPermissionModal && (
        <FullScreenModal transparent>
          <Permission
            from="download_app"
            navigation={navigation}
            actions={actions}
            hideModal={() => {
              setShowPermissionModal(false);
              void download();
            }}
          />
        </FullScreenModal>
      )}
    </Container>
  );
}

const StatusTitle = ({ children }: { children: string }) => (
  <Animated.View entering={ZoomIn.duration(600)}>
    <TextView h2 align="center" accessibilityRole="header">
      {children}
    </TextView>
  </Animated.View>
);

const styles = StyleSheet.create({
  logo: { width: 200, height: 50, marginVertical: 16, alignSelf: 'center' },
  media: { flex: 1 },
  panel: { gap: 12, padding: 16, backgroundColor: palette.darkforeground },
  texts: { gap: 12 },
  dock: { padding: 16, backgroundColor: palette.darkforeground },
  failure: { color: palette.red },
  complete: { backgroundColor: palette.secondary },
});
