import { memo } from 'react';
import { useSelector } from 'react-redux';

import type { Id } from '../../../core/records/id';
import type { ProfileStats } from '../../../core/records/profileStats';
import type { RivalLeaderboard } from '../../../core/records/social';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { getAvailableWidgets, getNonEmptyLists, pickStatsWidgets } from './pickStatsWidgets';
import { ThisWeekLeaderboard } from './ThisWeekLeaderboard';
import { TodaysTasksWidget } from './TodaysTasksWidget';
import { UserStats } from './UserStats';

export interface StatsWidgetProps {
  profileStats: ProfileStats;
  navigation: Pick<Navigation, 'navigate'>;
  userId?: Id;
}

interface StatsWidgetPickerProps extends StatsWidgetProps {
  /** Two different random numbers from 1 to 5. See `getAvailableWidgets`. */
  randomArray: readonly number[];
  /** The first or the second widget on the dashboard. */
  position: 0 | 1;
  rivalLeaderboardList: RivalLeaderboard;
}

/** Shows one of the widgets about the user, or nothing if too few have data. */
export const StatsWidgetPicker = memo(function StatsWidgetPicker(props: StatsWidgetPickerProps) {
  const { randomArray, position, rivalLeaderboardList, ...shared } = props;
  const isTourStart = useSelector(
    ({ userReducer }: RootState) => userReducer.tooltipCoachMarkSteps === 1,
  );
  const rivalLists = getNonEmptyLists(rivalLeaderboardList);
  const available = getAvailableWidgets(shared.profileStats, rivalLists, shared.userId);

  switch (pickStatsWidgets(randomArray, available)[position]) {
    case 1:
      return !isTourStart && <TodaysTasksWidget {...shared} />;
    case 2:
      return <ThisWeekLeaderboard {...shared} rivalLeaderboardList={rivalLists} />;
    case 3:
      return <UserStats {...shared} />;
    default:
      return null;
  }
});
