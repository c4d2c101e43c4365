/*
 * Stands in for the list while the leagues load: a loading text, then five card outlines held back
 * by a wait of 200, so that a quick load does not flash them.
 */
import { StyleSheet, View } from 'react-native';

import { Delayed } from '../../../ui/layout/Delayed';
import { LoadingText } from '../../../ui/LoadingText';
import { SkeletonBlock } from '../../../ui/SkeletonBlock';
import { palette } from '../../../ui/theme/palette';

export const JoinedLeaguesSkeleton = () => (
  <View style={styles.page}>
    <LoadingText light description="Loading Leagues" contentName="Your leagues" />
    <Delayed waitBeforeShow={200}>
      {[1, 2, 3, 4, 5].map((index) => (
        <View key={index} style={styles.card}>
          <SkeletonBlock width={50} height={50} radius={8} />
          <View style={styles.texts}>
            <SkeletonBlock width="40%" height={16} />
            <SkeletonBlock width="25%" height={12} />
            <SkeletonBlock width="100%" height={8} />
          </View>
        </View>
      ))}
    </Delayed>
  </View>
);

/**
 * The picture size, its radius and the gap of 12 repeat those of JoinedLeagueCard, so that little
 * moves when the real cards arrive.
 */
const styles = StyleSheet.create({
  page: { gap: 8, padding: 16 },
  card: {
    height: 96,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  texts: { flex: 1, gap: 10 },
});
