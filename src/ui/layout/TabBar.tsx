import { useEffect, useEffectEvent, useRef } from 'react';
import { type Animated, Pressable, ScrollView, StyleSheet } from 'react-native';

import { Badge } from '../Badge';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';
import { TabLine } from './TabLine';
import type { Tab } from './Tabs';

interface TabBarProps {
  tabs: readonly Tab[];
  selectedKey: string;
  /** The index of the visible page, with fractions during a swipe. */
  position: Animated.AnimatedInterpolation<number>;
  onPositionChange: (position: number) => void;
  onPress: (key: string) => void;
}

export const tabBarHeight = 48;

/** The tabs share the width, and scroll if they need more. */
export function TabBar({ tabs, selectedKey, position, onPositionChange, onPress }: TabBarProps) {
  const bar = useRef<ScrollView>(null);
  const tabOffsets = useRef(new Map<string, number>());

  const scrollToTab = (x: number) => bar.current?.scrollTo({ x: x - 80 });
  useEffect(() => {
    const x = tabOffsets.current.get(selectedKey);
    if (x !== undefined) scrollToTab(x);
  }, [selectedKey]);

  const notifyPosition = useEffectEvent((newPosition: number) => onPositionChange(newPosition));
  useEffect(() => {
    const listener = position.addListener(({ value }: { value: number }) => notifyPosition(value));
    return () => position.removeListener(listener);
  }, [position]);

  return (
    <ScrollView
      ref={bar}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={styles.bar}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map(({ key, title, icon, count, badge }, index) => (
        <Pressable
          key={key}
          accessibilityRole="tab"
          aria-selected={key === selectedKey}
          onPress={() => onPress(key)}
          onLayout={({ nativeEvent: { layout } }) => {
            tabOffsets.current.set(key, layout.x);
            if (key === selectedKey) scrollToTab(layout.x);
          }}
          style={styles.tab}
        >
          {icon}
          <TextView h3={key === selectedKey} opacity={key === selectedKey ? 1 : 0.6}>
            {title}
          </TextView>
          {badge ?? (!!count && <Badge md danger count={count} />)}
          <TabLine {...{ index, position }} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexGrow: 0,
    flexShrink: 0,
    height: tabBarHeight,
    borderBottomWidth: 1,
    borderBottomColor: palette.hairline,
  },
  tabs: { minWidth: '100%', paddingHorizontal: 8 },
  tab: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 12,
  },
});
