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
import { tabular } from '../../../ui/fonts';
import { TextView } from '../../../ui/TextView';

type Step = 'upToDate' | 'offered' | 'asked' | 'downloading' | 'installed';

/** The version that runs, and the way to the next one. */
export function UpdateArea({ userId }: { userId?: Id }) {
  const [step, setStep] = useState<Step>('upToDate');
  const [percent, setPercent] = useState(0);
  const [isInStore, setInStore] = useState(false);

  const report = (where: string, message?: string) =>
    callAllEvents('catch-error', userId, { function: where, message, file: 'OtherLinks' });

  const tellFault = useEffectEvent((fault: unknown) =>
    report('checkUpdateOtherLinks', fault instanceof Error ? fault.message : undefined),
  );
  const judge = useEffectEvent((found: ScriptPackage | null) => {
    if (!found) return;
    try {
      // Packages that are not silent are offered when the app starts.
      const { silentUpdate, version } = JSON.parse(found.description) as OtaPackageDescription;
      const isOther = version !== `v${appVersion}`;
      if (silentUpdate && isOther && device.os !== 'ios') setStep('offered');
    } catch (fault) {
      tellFault(fault);
    }
  });
  useEffect(() => {
    if (isProductionBuild && isProduction) {
      updates.check(deploymentKey).then(
        (found) => judge(found),
        (fault) => tellFault(fault),
      );
    }
    if (!isPlaystoreBuild) return;
    const stop = subscribeNative('playstoreUpdateAvailable', () => setInStore(true));
    InAppUpdate.checkUpdate(false, 0);
    return stop;
  }, []);

  const update = () => {
    if (isInStore) return void device.openUrl(playStoreUrl).catch(() => {});
    setStep('asked');
    setPercent(0);
    downloadScriptUpdate({
      onStatus(status) {
        if (status === 'downloading' || status === 'installed') setStep(status);
        // A package for another native build is told of first, and stays offered.
        if (status === 'upToDate') setStep((now) => (now === 'offered' ? now : status));
      },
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
  const restart = () => {
    updates.allowRestarts();
    updates.restart();
  };

  return (
    <View style={styles.area}>
      <TextView extraSmall align="center" opacity={0.8}>
        {` Version ${appVersion}`}
      </TextView>
      {(step === 'offered' || isInStore) && (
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
      {step === 'upToDate' && !isInStore && (
        <TextView small align="center" opacity={0.6}>
          App is up to date 🎉
        </TextView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The chat button lies beside it. Whatever it says, it is as high.
  area: { height: 88, alignItems: 'center', gap: 8, paddingTop: 16, paddingHorizontal: 68 },
  button: { width: 'auto', paddingHorizontal: 14 },
});
