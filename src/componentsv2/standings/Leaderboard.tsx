import { useState } from 'react';

import { callAllEvents } from '../../core/analytics';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { useLoad } from '../../ui/hooks/useLoad';
import { Tabs } from '../../ui/layout/Tabs';
import { Loader } from '../../ui/Loader';
import { NothingPlayed } from './boards/LeaderboardPane';
import { LeaderboardScreen } from './boards/LeaderboardScreen';
import { PeriodsPane } from './boards/PeriodsPane';

/** Analytics events by tab. Other tabs send none. */
const tabEvents: Record<string, string | undefined> = {
  cricket_weekly: 'leaderboard_weekly',
  football_weekly: 'leaderboard_weekly',
  weekly: 'leaderboard_weekly',
  monthly: 'leaderboard_monthly',
  event_weekly: 'leaderboard_event_weekly',
  tournament: 'leaderboard_tournament',
};

export function Leaderboard(props: LeagueScreenProps<Routes['Leaderboard']>) {
  const { navigation, actions, leaguesReducer, userReducer, commonReducer } = props;
  const { leaderboardTypes, newLeaderboardList } = leaguesReducer;
  const { cardInfo, index } = navigation.state.params ?? {};
  const { id: userId } = userReducer.userData;
  const [selectedTab, setSelectedTab] = useState<string>();

  const { refetch } = useLoad(() => actions.getNewLeaderboardlist());
  const tabs = (leaderboardTypes ?? []).map(({ type = '', name = '' }) => ({
    key: type,
    title: name,
    content: (
      <PeriodsPane
        type={type}
        periods={newLeaderboardList?.[type] ?? []}
        opened={cardInfo?.[0]?.id}
        {...{ navigation, actions }}
      />
    ),
  }));
  // Callers pass the index of a tab, but the server may send fewer tabs.
  const initialTab = Math.min(cardInfo?.[2] || index || 0, tabs.length - 1);

  return (
    <LeaderboardScreen
      title="Weekly Leaderboards"
      load={refetch}
      onInfo={() => callAllEvents('leaderboard_info', userId)}
      {...{ actions, commonReducer }}
    >
      {!leaderboardTypes && (
        <Loader description="Fetching Leaderboard" contentName="The leaderboards" />
      )}
      {leaderboardTypes && tabs.length === 0 && <NothingPlayed />}
      {tabs.length > 0 && (
        <Tabs
          tabs={tabs}
          selected={selectedTab ?? tabs[initialTab]?.key}
          onSelect={setSelectedTab}
          onPress={(type) => {
            setSelectedTab(type);
            const event = tabEvents[type];
            if (event) callAllEvents(event, userId);
          }}
        />
      )}
    </LeaderboardScreen>
  );
}
