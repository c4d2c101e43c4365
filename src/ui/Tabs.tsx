import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { TabView } from 'react-native-tab-view';

import { clipOverflow } from './clipOverflow';
import { Inert } from './Inert';
import { palette } from './palette';
import { TabBar, tabBarHeight } from './TabBar';
import { useTabs } from './useTabs';

export interface Tab {
  key: string;
  title: string;
  /** Before the title. */
  icon?: ReactNode;
  /** Beside the title, unless it is 0. */
  count?: number;
  /** Instead of a count: a dot, an icon. */
  badge?: ReactNode;
  /** Drawn when the tab is first shown, and kept from then on. */
  content: ReactNode;
}

export interface TabsProps {
  tabs: readonly Tab[];
  /** The key of the tab in view, where the screen keeps it. Without it the first one is shown first. */
  selected?: string;
  /** A title was pressed or a page swiped in. */
  onSelect?: (key: string) => void;
  /** Hears of pressed titles in place of `onSelect`, and decides whether their tab is `selected`. */
  onPress?: (key: string) => void;
  swipeEnabled?: boolean;
  /** For tabs in a page that scrolls as a whole: they are as high as what they show. */
  hasAutoHeight?: boolean;
}

/** Pages side by side, under their titles. */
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
  const shown = tabs[index];
  if (!shown) return null;

  const pages = (
    <TabView
      navigationState={{ index, routes: tabs.map(({ key }) => ({ key })) }}
      {...pagerProps}
      renderTabBar={({ position }) => (
        <TabBar
          tabs={tabs}
          selectedKey={shown.key}
          position={position}
          onPositionChange={followSwipe}
          onPress={onPress ?? select}
        />
      )}
      renderScene={({ route: { key } }) => {
        const content = tabs.find((tab) => tab.key === key)?.content;
        return (
          <Inert when={key !== shown.key}>
            {hasAutoHeight ? (
              <View
                onLayout={({ nativeEvent: { layout } }) =>
                  setHeights((known) => ({ ...known, [key]: layout.height }))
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
      // Most are as wide as the screen, and their pages need not be laid out a second time.
      initialLayout={{ width: palette.windowWidth }}
      swipeEnabled={swipeEnabled}
      style={clipOverflow}
    />
  );
  if (!hasAutoHeight) return pages;
  return <View style={{ height: tabBarHeight + (heights[shown.key] ?? 400) }}>{pages}</View>;
}
