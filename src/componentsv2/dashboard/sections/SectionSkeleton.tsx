import { StyleSheet, View } from 'react-native';

import { SkeletonBlock } from '../../../ui/SkeletonBlock';
import { stripStyles } from '../matches/stripStyles';

const blocks = [1, 2, 3];

export const OfferSkeleton = () => (
  <View style={[styles.row, styles.offers, stripStyles.cards]}>
    {blocks.map((key) => (
      <SkeletonBlock key={key} width={140} height={112} radius={12} />
    ))}
  </View>
);

export const SectionSkeleton = () => (
  <View>
    <View style={styles.title}>
      <SkeletonBlock width={148} height={16} />
    </View>
    <View style={[styles.row, stripStyles.cards]}>
      {blocks.map((key) => (
        <SkeletonBlock key={key} width={175} height={118} radius={12} />
      ))}
    </View>
  </View>
);

export const CardSkeleton = () => (
  <View style={styles.card}>
    <SkeletonBlock width="100%" height={72} radius={12} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden' },
  offers: { paddingTop: 16 },
  card: { paddingTop: 16, paddingHorizontal: 16 },
  title: { height: 40, marginTop: 8, justifyContent: 'center', paddingHorizontal: 16 },
});
