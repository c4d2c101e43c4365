import { StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { RotatingItems } from './RotatingItems';
import { StatsCard } from './StatsCard';
import type { StatsWidgetProps } from './StatsWidgetPicker';

const numbers = [
  { key: 'battles_joined', title: 'Battles Joined', sign: '' },
  { key: 'matches_played', title: 'Matches Played', sign: '' },
  { key: 'series_played', title: 'Series Played', sign: '' },
  { key: 'squad_battles_created', title: 'Leagues created', sign: '' },
  { key: 'total_winnings', title: 'Total Winnings', sign: '₹' },
] as const;

export function UserStats({ profileStats, navigation, userId }: StatsWidgetProps) {
  const stats = profileStats.stats?.[String(profileStats.id)];
  return (
    <StatsCard
      picture={require('../../../imagesv2/dashboard/stats.svg')}
      label="Your Stats"
      onPress={() => {
        navigation.navigate('MyProfile', { showMyProfile: true });
        callAllEvents('dashboard_your_stats', userId);
      }}
    >
      <RotatingItems items={numbers}>
        {({ key, title, sign }) => (
          <View style={styles.line}>
            <TextView h3 truncate>
              {title}
            </TextView>
            {stats && (
              <TextView h3 style={tabular}>
                {sign}
                {stats[key] || 0}
              </TextView>
            )}
          </View>
        )}
      </RotatingItems>
    </StatsCard>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
});
