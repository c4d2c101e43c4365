/*
 * Puts a heading above the user's statistics, and a loader in their place until they arrive.
 */
import { StyleSheet, View } from 'react-native';

import type { UserStats } from '../../../core/records/user';
import { Loader } from '../../../ui/Loader';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { Statistics } from './Statistics';

/**
 * Only a missing `stats` counts as loading. An empty object goes on to the grid, which shows its
 * absent figures as 0, so a user without any activity does not wait at the loader.
 */
export const StatsTab = ({ userStats: { stats } }: { userStats: UserStats }) => (
  <View style={styles.page}>
    <TextView h3 accessibilityRole="header" style={styles.title}>
      All Statistics
    </TextView>
    {stats ? (
      <Statistics stats={stats} />
    ) : (
      <Loader description="Loading Stats" contentName="Your stats" />
    )}
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 8, paddingVertical: 16 },
  title: {
    width: 180,
    marginLeft: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: palette.darkforeground,
  },
});
