import { StyleSheet, View } from 'react-native';

import { decoration } from './decoration';
import { FullScreenModal } from './FullScreenModal';
import { TextView } from './TextView';
import { useIsConnected } from './useIsConnected';

const NoConnection = decoration(() => import('./NoConnection').then((file) => file.NoConnection));

/** Covers the screen while the phone has no connection, or none that it knows of. */
export function NoInternetModal() {
  if (useIsConnected()) return null;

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
