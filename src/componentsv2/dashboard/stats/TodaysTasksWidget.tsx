import { StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { profileIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { RotatingItems } from './RotatingItems';
import { StatsCard } from './StatsCard';
import type { StatsWidgetProps } from './StatsWidgetPicker';

export function TodaysTasksWidget({ profileStats, navigation, userId }: StatsWidgetProps) {
  const { tasks = [] } = profileStats;
  const done = tasks.filter((task) => task.is_completed).length;
  return (
    <StatsCard
      picture={require('../../../imagesv2/dashboard/tasks_big.svg')}
      label="Today's Tasks"
      badge={
        <TextView extraSmallBold fontSize={10} style={styles.badge}>
          {done}/{tasks.length} Completed
        </TextView>
      }
      onPress={() => {
        navigation.navigate('MyProfile');
        callAllEvents('dashboard_todays_task', userId);
      }}
    >
      <RotatingItems items={tasks}>
        {({ name, xp }) => (
          <View style={styles.task}>
            <TextView h3 truncate style={styles.name}>
              {name}
            </TextView>
            <TextView h3>{xp}</TextView>
            <SvgDrawing svg={profileIcons.xpBadge} width={20} height={20} />
          </View>
        )}
      </RotatingItems>
    </StatsCard>
  );
}

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    color: palette.secondary,
    backgroundColor: 'rgba(0,206,34,0.16)',
  },
  task: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1 },
});
