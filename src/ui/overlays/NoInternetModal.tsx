import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { app } from '../../platform/app';
import { network } from '../../platform/network';
import { lazyComponent } from '../layout/lazyComponent';
import { TextView } from '../TextView';
import { FullScreenModal } from './FullScreenModal';

const NoConnection = lazyComponent(() =>
  import('../NoConnection').then((file) => file.NoConnection),
);

/**
 * Android disconnects apps in the background, and reports again when they return. So losses are
 * ignored until then: behind a system dialog, the app stays visible.
 */
function useIsOffline(): boolean {
  const [isOffline, setOffline] = useState(false);
  useEffect(
    () =>
      network.subscribe((connected) => {
        if (connected || app.getState() === 'active') setOffline(!connected);
      }),
    [],
  );
  return isOffline;
}

/** Covers the screen while the phone is offline or its connection is unknown. */
export function NoInternetModal() {
  if (!useIsOffline()) return null;

  return (
    <FullScreenModal>
      <View style={styles.page}>
        <NoConnection />
        <TextView h3 fontSize={36} align="center" mh={16}>
          NO INTERNET AVAILABLE
        </TextView>
        <TextView h2 align="center" mh={16} mt={8} opacity={0.9}>
          Check your internet connection or Connect to your wifi or Mobile data again to continue
          playing Zorvani.
        </TextView>
      </View>
    </FullScreenModal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#3E18F4' },
});
