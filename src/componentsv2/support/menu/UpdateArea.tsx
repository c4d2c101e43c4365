/*
 * Runs up to two independent checks on mount: one for script packages, which can move `step` to
 * `offered`, and one for the Play Store, which sets `isStoreUpdateAvailable`. A tap on Update
 * opens the store if that flag is set. Otherwise it downloads the script package, and the
 * callbacks of `downloadScriptUpdate` drive `step` and `percent`. A failed download returns to
 * `offered`, so the user can try again, and `installed` offers the restart.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import { playStoreUrl } from '../../../core/appStoreUrls';
import {
  appVersion,
  isPlaystoreBuild,
  isProduction,
  isProductionBuild,
} from '../../../core/config';
import { deploymentKey } from '../../../core/deploymentKey';
import type { Id } from '../../../core/records/id';
import { device } from '../../../platform/device';
import { InAppUpdate, subscribeNative } from '../../../platform/nativeModules';
import { updates } from '../../../platform/updates';
import type { ScriptPackage } from '../../../platform/updates/types';
import {
  downloadScriptUpdate,
  type OtaPackageDescription,
} from '../../../shell/updates/scriptUpdate';
import { Button } from '../../../ui/Button';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';

/**
 * `requested` lasts from the tap to the first status. Nothing is rendered for it, so the button is
 * gone and a second tap can't start another download. `upToDate` is the initial value too, so it
 * also stands while a check is running or after one has failed.
 */
type Step = 'upToDate' | 'offered' | 'requested' | 'downloading' | 'installed';

/** Shows the app's version, and a button if there is an update. */
export function UpdateArea({ userId }: { userId?: Id }) {
  const [step, setStep] = useState<Step>('upToDate');
  const [percent, setPercent] = useState(0);
  const [isStoreUpdateAvailable, setStoreUpdateAvailable] = useState(false);

  const report = (functionName: string, message?: string) =>
    callAllEvents('catch-error', userId, { function: functionName, message, file: 'OtherLinks' });

  // An effect event sees the current `userId` without being a dependency, so the checks don't run
  // again when the user changes. Thrown values that aren't an `Error` are reported without a
  // message.
  const reportError = useEffectEvent((error: unknown) =>
    report('checkUpdateOtherLinks', error instanceof Error ? error.message : undefined),
  );
  const offerPackage = useEffectEvent((newPackage: ScriptPackage | null) => {
    if (!newPackage) return;
    try {
      // Packages that are not silent are offered when the app starts.
      const { silentUpdate, version } = JSON.parse(newPackage.description) as OtaPackageDescription;
      // The description carries a leading "v": with app version 1.2.3, a package marked "v1.2.3"
      // is not offered.
      const isOtherVersion = version !== `v${appVersion}`;
      if (silentUpdate && isOtherVersion && device.os !== 'ios') setStep('offered');
    } catch (error) {
      // A description that isn't valid JSON ends here, and `step` stays as it is.
      reportError(error);
    }
  });
  useEffect(() => {
    if (isProductionBuild && isProduction) {
      updates.check(deploymentKey).then(
        (newPackage) => offerPackage(newPackage),
        (error) => reportError(error),
      );
    }
    if (!isPlaystoreBuild) return;
    // Subscribed before the check starts, so that its event can't be missed. `stop` ends the
    // subscription on unmount.
    const stop = subscribeNative('playstoreUpdateAvailable', () => setStoreUpdateAvailable(true));
    InAppUpdate.checkUpdate(false, 0);
    return stop;
  }, []);

  const update = () => {
    // The store takes precedence when both updates are available, and `step` is left alone.
    if (isStoreUpdateAvailable) return void device.openUrl(playStoreUrl).catch(() => {});
    setStep('requested');
    setPercent(0);
    downloadScriptUpdate({
      onStatus(status) {
        if (status === 'downloading' || status === 'installed') setStep(status);
        // After `onVersionMismatch`, the update stays offered.
        if (status === 'upToDate') setStep((current) => (current === 'offered' ? current : status));
      },
      // Rounded down, so 999 of 1000 bytes show 99% and 100% means complete. A total of 0 gives 0
      // instead of a division by zero.
      onProgress: ({ receivedBytes, totalBytes }) =>
        setPercent(totalBytes > 0 ? Math.floor((receivedBytes / totalBytes) * 100) : 0),
      onVersionMismatch() {
        updates.allowRestarts();
        setStep('offered');
        report('showAppUpdateProgress');
      },
    }).catch(() => {
      // Otherwise no later package could restart the app.
      updates.allowRestarts();
      setStep('offered');
    });
  };
  // Restarts are allowed first, so that a block left from the download can't hold back this one.
  const restart = () => {
    updates.allowRestarts();
    updates.restart();
  };

  return (
    <View style={styles.area}>
      <TextView extraSmall align="center" opacity={0.8}>
        {` Version ${appVersion}`}
      </TextView>
      {(step === 'offered' || isStoreUpdateAvailable) && (
        <Button quaternary sm style={styles.button} label="Update" onPress={update} />
      )}
      {step === 'downloading' && (
        <TextView small align="center" style={tabular}>
          {`⬇️ Downloading update... ${percent}%`}
        </TextView>
      )}
      {step === 'installed' && (
        <Button
          quaternary
          sm
          style={styles.button}
          label="🔄 Close and reopen the app"
          fontSize={12}
          onPress={restart}
        />
      )}
      {step === 'upToDate' && !isStoreUpdateAvailable && (
        <TextView small align="center" opacity={0.6}>
          App is up to date 🎉
        </TextView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the chat button. The fixed height keeps the page from jumping.
  area: { height: 88, alignItems: 'center', gap: 8, paddingTop: 16, paddingHorizontal: 68 },
  button: { width: 'auto', paddingHorizontal: 14 },
});
