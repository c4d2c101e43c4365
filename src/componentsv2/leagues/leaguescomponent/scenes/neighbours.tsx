import { StyleSheet, View } from 'react-native';

import { Sheet } from '../../../../ui/Sheet';
import { TextView } from '../../../../ui/TextView';
import type { AcademyTabProps, MatchLobbyProps, WalletSheetProps } from './sceneProps';

/** Holds the place of a scene that is not built yet. Whoever builds it takes its line out of here. */
const placeOf =
  <Props,>(name: string) =>
  (_props: Props) => (
    <View style={styles.place}>
      <TextView h2>{name}</TextView>
    </View>
  );

export const MatchLobby = placeOf<MatchLobbyProps>('Lobby');
export const AcademyTab = placeOf<AcademyTabProps>('Academy');

export const WalletSheet = ({ onClosed }: WalletSheetProps) => (
  <Sheet isOpen onClose={onClosed}>
    <View style={styles.sheet}>
      <TextView h2>Wallet</TextView>
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  sheet: { padding: 32, alignItems: 'center' },
});
