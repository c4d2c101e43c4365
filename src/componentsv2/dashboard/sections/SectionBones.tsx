import { StyleSheet, View } from 'react-native';

import { Bone } from '../../../ui/Bone';
import { stripStyles } from '../matches/stripStyles';

const three = [1, 2, 3];

/** Where the offers will be. */
export const OfferBones = () => (
  <View style={[styles.row, styles.offers, stripStyles.cards]}>
    {three.map((key) => (
      <Bone key={key} width={140} height={112} radius={12} />
    ))}
  </View>
);

/** Where a sport with its matches will be. */
export const SectionBones = () => (
  <View>
    <View style={styles.title}>
      <Bone width={148} height={16} />
    </View>
    <View style={[styles.row, stripStyles.cards]}>
      {three.map((key) => (
        <Bone key={key} width={175} height={118} radius={12} />
      ))}
    </View>
  </View>
);

/** Where a card about the user or the season will be. */
export const CardBone = () => (
  <View style={styles.card}>
    <Bone width="100%" height={72} radius={12} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden' },
  offers: { paddingTop: 16 },
  card: { paddingTop: 16, paddingHorizontal: 16 },
  title: { height: 40, marginTop: 8, justifyContent: 'center', paddingHorizontal: 16 },
});
