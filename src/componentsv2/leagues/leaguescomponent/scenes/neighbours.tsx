import { StyleSheet, View } from 'react-native';

import { TextView } from '../../../../ui/TextView';
import type { AcademyTabProps, MatchLobbyProps } from './sceneProps';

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

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
