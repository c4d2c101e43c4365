import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { TabView } from 'react-native-tab-view';

import { useTabs } from '../hooks/useTabs';
import { clipOverflow } from '../theme/clipOverflow';
import { palette } from '../theme/palette';
import { Inert } from './Inert';
import { TabBar, tabBarHeight } from './TabBar';

export interface Tab {
  key: string;
  title: string;
  icon?: ReactNode;
  /** Rendered beside the title, unless it is 0. */
  count?: number;
  /** Replaces the count, such as with a dot or an icon. */
  badge?: ReactNode;
  /** In `Tabs`, mounted when the tab is first selected, and kept from then on. */
  content: ReactNode;
}

export interface TabsProps {
  tabs: readonly Tab[];
  /**
   * The key of the selected tab, if the screen controls it. Otherwise the first tab is selected at
   * first.
   */
  selected?: string;
  /** Called after a tap on a title or a swipe. */
  onSelect?: (key: string) => void;
  /**
   * Called after a tap on a title instead of `onSelect`. The screen then decides about `selected`.
   */
  onPress?: (key: string) => void;
  swipeEnabled?: boolean;
  /** For tabs in a page that scrolls as a whole: they are as high as their content. */
  hasAutoHeight?: boolean;
}

export function Tabs({
  tabs,
  selected,
  onSelect,
  onPress,
  swipeEnabled,
  hasAutoHeight,
}: TabsProps) {
  const [heights, setHeights] = useState<Readonly<Record<string, number>>>({});
  const { index, select, followSwipe, pagerProps } = useTabs({ tabs, selected, onSelect });
  const selectedTab = tabs[index];
  if (!selectedTab) return null;

  const pages = (
    <TabView
      navigationState={{ index, routes: tabs.map(({ key }) => ({ key })) }}
      {...pagerProps}
      renderTabBar={({ position }) => (
        <TabBar
          tabs={tabs}
          selectedKey={selectedTab.key}
          position={position}
          onPositionChange={followSwipe}
          onPress={onPress ?? select}
        />
      )}
      renderScene={({ route: { key } }) => {
        const content = tabs.find((tab) => tab.key === key)?.content;
        return (
          <Inert when={key !== selectedTab.key}>
            {hasAutoHeight ? (
              <View
                onLayout={({ nativeEvent: { layout } }) =>
                  setHeights((current) => ({ ...current, [key]: layout.height }))
                }
              >
                {content}
              </View>
            ) : (
              content
            )}
          </Inert>
        );
      }}
      lazy
      // Most tabs are as wide as the screen. With this, their pages need no second layout.
      initialLayout={{ width: palette.windowWidth }}
      swipeEnabled={swipeEnabled}
      style={clipOverflow}
    />
  );
  if (!hasAutoHeight) return pages;
  return <View style={{ height: tabBarHeight + (heights[selectedTab.key] ?? 400) }}>{pages}</View>;
}
