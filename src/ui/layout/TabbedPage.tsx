import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Animated, type ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { TabView } from 'react-native-tab-view';

import type { Refreshable } from '../hooks/useRefreshControl';
import { useTabs } from '../hooks/useTabs';
import { clipOverflow } from '../theme/clipOverflow';
import { palette } from '../theme/palette';
import { Inert } from './Inert';
import { Scroll } from './Scroll';
import { TabBar, tabBarHeight } from './TabBar';
import type { TabsProps } from './Tabs';
import { ScrolledScreens, scrolledScreens } from './VirtualizedRows';

interface TabbedPageProps
  extends Pick<TabsProps, 'tabs' | 'selected' | 'onSelect' | 'onPress'>, Refreshable {
  /** Rendered above the tabs. Scrolls away with the page. */
  header: ReactNode;
  onScroll?: ScrollViewProps['onScroll'];
}

/**
 * A page that scrolls as a whole, with a sticky tab bar. Only the selected tab and its neighbours
 * are mounted. Long lists in it use `VirtualizedRows`.
 */
export function TabbedPage({
  header,
  tabs,
  selected,
  onSelect,
  onPress,
  onRefresh,
  onScroll,
}: TabbedPageProps) {
  const { index, select, followSwipe, pagerProps } = useTabs({ tabs, selected, onSelect });
  const [heights, setHeights] = useState<Readonly<Record<string, number>>>({});
  const [pageHeight, setPageHeight] = useState(palette.windowHeight);
  const [headHeight, setHeadHeight] = useState(0);
  const [isPinned, setPinned] = useState(false);
  const [screenCount, setScreenCount] = useState(0);
  const [position, setPosition] = useState<Position>(() => new Animated.Value(index));
  const page = useRef<ScrollView>(null);
  const selectedTab = tabs[index];

  // Another tab starts with its first line, but the header does not scroll back into view.
  const scrollToFirstLine = useEffectEvent(() => {
    if (isPinned) page.current?.scrollTo({ y: headHeight, animated: false });
  });
  useEffect(() => scrollToFirstLine(), [index]);

  if (!selectedTab) return null;
  const height = Math.max(heights[selectedTab.key] ?? 0, pageHeight - tabBarHeight);
  const titles = (
    <TabBar
      tabs={tabs}
      selectedKey={selectedTab.key}
      position={position}
      onPositionChange={followSwipe}
      onPress={onPress ?? select}
    />
  );
  return (
    <View
      style={styles.full}
      onLayout={({ nativeEvent }) => setPageHeight(nativeEvent.layout.height)}
    >
      <Scroll
        ref={page}
        onRefresh={onRefresh}
        stickyHeaderIndices={[1]}
        scrollEventThrottle={16}
        onScroll={(event) => {
          onScroll?.(event);
          const { contentOffset } = event.nativeEvent;
          setPinned(headHeight > 0 && contentOffset.y >= headHeight);
          setScreenCount(scrolledScreens(contentOffset.y));
        }}
      >
        <View onLayout={({ nativeEvent }) => setHeadHeight(nativeEvent.layout.height)}>
          {header}
        </View>
        <View style={styles.titles}>{!isPinned && titles}</View>
        <View style={{ height }}>
          <ScrolledScreens value={screenCount}>
            <TabView
              navigationState={{ index, routes: tabs.map(({ key }) => ({ key })) }}
              {...pagerProps}
              renderTabBar={(pager) => (
                <PositionReporter position={pager.position} onPosition={setPosition} />
              )}
              renderScene={({ route: { key } }) => {
                const tabIndex = tabs.findIndex((tab) => tab.key === key);
                if (Math.abs(tabIndex - index) > 1) return null;
                return (
                  <Inert when={tabIndex !== index}>
                    <View
                      onLayout={({ nativeEvent: { layout } }) =>
                        setHeights((current) => ({ ...current, [key]: layout.height }))
                      }
                    >
                      {tabs[tabIndex]?.content}
                    </View>
                  </Inert>
                );
              }}
              initialLayout={{ width: palette.windowWidth }}
              style={clipOverflow}
            />
          </ScrolledScreens>
        </View>
      </Scroll>
      {/* A phone moves the sticky tab bar, but looks for taps at its old position. */}
      {isPinned && <View style={[styles.titles, styles.pinned]}>{titles}</View>}
    </View>
  );
}

type Position = Animated.AnimatedInterpolation<number>;

interface PositionReporterProps {
  position: Position;
  onPosition: (position: Position) => void;
}

/** Passes the position of the pager to the tab bar, which is rendered outside it. */
function PositionReporter({ position, onPosition }: PositionReporterProps) {
  useEffect(() => onPosition(position), [position, onPosition]);
  return null;
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  titles: { height: tabBarHeight },
  pinned: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: palette.background },
});
