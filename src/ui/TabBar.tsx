import { useEffect, useEffectEvent, useRef } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet } from 'react-native';

import { Badge } from './Badge';
import { palette } from './palette';
import type { Tab } from './Tabs';
import { TextView } from './TextView';

interface TabBarProps {
  tabs: readonly Tab[];
  shown: string;
  /** Which page is in view; between two while they are being swiped. */
  position: Animated.AnimatedInterpolation<number>;
  onMove: (position: number) => void;
  onPress: (key: string) => void;
}

export const tabBarHeight = 48;

/** The titles share the width; where they need more, they scroll. */
export function TabBar({ tabs, shown, position, onMove, onPress }: TabBarProps) {
  const bar = useRef<ScrollView>(null);
  const places = useRef(new Map<string, number>());

  useEffect(() => {
    const x = places.current.get(shown);
    if (x !== undefined) bar.current?.scrollTo({ x: x - 80 });
  }, [shown]);

  const tell = useEffectEvent((place: number) => onMove(place));
  useEffect(() => {
    const listener = position.addListener(({ value }: { value: number }) => tell(value));
    return () => position.removeListener(listener);
  }, [position]);

  return (
    <ScrollView
      ref={bar}
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={styles.bar}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map(({ key, title, count, mark }, index) => (
        <Pressable
          key={key}
          accessibilityRole="tab"
          aria-selected={key === shown}
          onPress={() => onPress(key)}
          onLayout={({ nativeEvent: { layout } }) => places.current.set(key, layout.x)}
          style={styles.tab}
        >
          <TextView h3={key === shown} opacity={key === shown ? 1 : 0.6}>
            {title}
          </TextView>
          {mark ?? (!!count && <Badge md danger count={count} />)}
          <Animated.View style={[styles.line, { opacity: nearness(position, index) }]} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

/** 1 for the page in view, 0 for those beside it. */
const nearness = (position: TabBarProps['position'], index: number) =>
  position.interpolate({
    inputRange: [index - 1, index, index + 1],
    outputRange: [0, 1, 0],
    extrapolate: 'clamp',
  });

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
  line: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 2,
    backgroundColor: palette.secondary,
  },
});
