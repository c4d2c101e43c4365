/*
 * Stands in for the comparison while the squads load, with two columns of grey blocks. `Delayed`
 * holds it back for 200 ms, so a quick load doesn't flash it.
 */
import { StyleSheet, View } from 'react-native';

import { Delayed } from '../../../ui/layout/Delayed';
import { LoadingText } from '../../../ui/LoadingText';
import { SkeletonBlock } from '../../../ui/SkeletonBlock';

/**
 * One tall pair for the side cards, then six pairs at the 50 of `ComparisonPlayerTile`. Change
 * both heights together.
 */
const heights = [128, 50, 50, 50, 50, 50, 50];

export const ComparisonSkeleton = () => (
  <Delayed waitBeforeShow={200}>
    <View accessibilityRole="progressbar" style={styles.page}>
      <LoadingText contentName="The squads" light align="center" />
      {heights.map((height, index) => (
        <View key={index} style={styles.pair}>
          {['rival', 'user'].map((side) => (
            <View key={side} style={styles.side}>
              <SkeletonBlock width="100%" height={height} radius={8} />
            </View>
          ))}
        </View>
      ))}
    </View>
  </Delayed>
);

const styles = StyleSheet.create({
  page: { gap: 8, padding: 12 },
  pair: { flexDirection: 'row', gap: 8 },
  side: { flex: 1 },
});
