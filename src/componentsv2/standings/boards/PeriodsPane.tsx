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
  /** The period to begin with, if it is one of these. */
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
        // Another period begins at its top.
        key={shown?.id}
        activeKey={type}
        standings={shown ? shown.leaderboardData : {}}
        navigation={navigation}
      />
    </>
  );
}

/**
 * One leaderboard, of which a week or month can be chosen. Compared by a function, since React lets the
 * effect events of a component that is merely put into memo() see old values.
 */
export const PeriodsPane = memo(Pane, shallowEqual);
