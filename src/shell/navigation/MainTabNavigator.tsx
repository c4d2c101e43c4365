import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppStatusBar } from '../AppStatusBar';
import { resumeAllPayments } from '../resumeAllPayments';
import { Layer, Layers } from './Layer';
import type { NavigationState } from './navigationReducer';
import { type TabName, tabs } from './routes';
import { TabScreen } from './RouteScreen';
import { StackView } from './StackView';
import { TabBar } from './TabBar';

/**
 * Renders a stack for each tab that was opened, and the tab bar. The first tab is always rendered,
 * even if a link has opened another one: home loads data that the other tabs show.
 */
export function MainTabNavigator({ state }: { state: NavigationState }) {
  const [openedTabs, setOpenedTabs] = useState<TabName[]>(['Matches']);
  if (!openedTabs.includes(state.tab)) setOpenedTabs([...openedTabs, state.tab]);

  // Delayed, since home has to load first.
  useEffect(() => {
    const timer = setTimeout(() => void resumeAllPayments().catch(console.warn), 1000);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.app}>
      <AppStatusBar />
      <Layers>
        {tabs.map(
          (tab) =>
            openedTabs.includes(tab) && (
              <Layer key={tab} display={tab === state.tab ? 'visible' : 'hidden'}>
                <StackView stack={tab} routes={state.stacks[tab]} screen={TabScreen} />
              </Layer>
            ),
        )}
      </Layers>
      <TabBar state={state} />
    </View>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
});
