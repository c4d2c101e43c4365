import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppStatusBar } from '../AppStatusBar';
import { resumeAllPayments } from '../rootOverlays';
import { StackView } from './StackView';
import { Layer, Layers } from './Layer';
import { TabScreen } from './RouteScreen';
import { type TabName, tabs } from './routes';
import type { NavigationState } from './navigationReducer';
import { TabBar } from './TabBar';

/**
 * The main app: a stack for each tab that was ever opened, and the bar below them. The first is there from
 * the start, wherever a link has led: its dashboard loads what the other tabs show.
 */
export function MainTabNavigator({ place }: { place: NavigationState }) {
  const [opened, setOpened] = useState<TabName[]>(['Matches']);
  if (!opened.includes(place.tab)) setOpened([...opened, place.tab]);

  // Not at once: home has to load first.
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
            opened.includes(tab) && (
              <Layer key={tab} display={tab === place.tab ? 'still' : 'hidden'}>
                <StackView stack={tab} routes={place.stacks[tab]} screen={TabScreen} />
              </Layer>
            ),
        )}
      </Layers>
      <TabBar place={place} />
    </View>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
});
