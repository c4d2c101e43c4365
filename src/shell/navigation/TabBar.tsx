import { useEffect } from 'react';

import { callAllEvents } from '../../core/analytics';
import { MainTabBar } from '../MainTabBar';
import { isTabBarVisible, type NavigationState } from './navigationReducer';
import { dispatchNavigation } from './navigator';
import { type TabName, tabs } from './routes';

const tabEvents: Record<TabName, string> = {
  Matches: 'dashboard',
  History: 'dashboard_recent_matches',
  Alerts: 'chat',
  WalletMain: 'wallet',
  Others: 'others',
};

const items = tabs.map((name) => ({ key: name, routeName: name }));

const jumpTo = (name: TabName): void => void dispatchNavigation({ type: 'tab', name });

/** Logs a visit of the tab after each navigation that ends on a screen with the tab bar. */
export function TabBar({ state }: { state: NavigationState }) {
  const isVisible = isTabBarVisible(state);

  useEffect(() => {
    if (isVisible) callAllEvents(tabEvents[state.tab]);
  }, [state, isVisible]);

  if (!isVisible) return null;
  return (
    <MainTabBar
      items={items}
      activeTab={{ key: state.tab, routeName: state.tab }}
      jumpTo={jumpTo}
    />
  );
}
