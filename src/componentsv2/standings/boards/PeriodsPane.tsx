import { memo } from 'react';
import { shallowEqual } from 'react-redux';

import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import type { LeaderboardPeriod } from '../../../core/records/leaderboard';
import type { Navigation } from '../../../shell/NavigationService';
import { LeaderboardPane } from './LeaderboardPane';
import { LeaderboardPeriodPicker } from './LeaderboardPeriodPicker';
import { usePeriod } from './usePeriod';

interface PeriodsPaneProps {
  type: string;
  periods: readonly LeaderboardPeriod[];
  /** The initially selected period, if `periods` contains it. */
  opened?: Id;
  navigation: Pick<Navigation, 'navigate'>;
  actions: Pick<Actions, 'getLeaderboardDataById'>;
}

function Pane(props: PeriodsPaneProps) {
  const { type, periods, navigation } = props;
  const [shown, choose] = usePeriod(props);
  return (
    <>
      <LeaderboardPeriodPicker {...{ periods, shown }} onChoose={choose} />
      <LeaderboardPane
        // Scrolls to the top when the period changes.
        key={shown?.id}
        activeKey={type}
        standings={shown ? shown.leaderboardData : {}}
        navigation={navigation}
      />
    </>
  );
}

/**
 * Passes `shallowEqual`, since effect events see outdated values in components with plain `memo()`.
 */
export const PeriodsPane = memo(Pane, shallowEqual);
