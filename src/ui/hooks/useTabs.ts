import { useRef, useState } from 'react';

import type { TabsProps } from '../layout/Tabs';

/** Holds the selected tab, and selects another one after a tap or a swipe. */
export function useTabs({
  tabs,
  selected,
  onSelect,
}: Pick<TabsProps, 'tabs' | 'selected' | 'onSelect'>) {
  const [ownKey, setOwnKey] = useState<string>();
  const isSwipeReleased = useRef(false);
  const selectedKey = selected ?? ownKey;
  const index = Math.max(
    tabs.findIndex(({ key }) => key === selectedKey),
    0,
  );

  const select = (key: string) => {
    setOwnKey(key);
    onSelect?.(key);
  };

  // In browsers, the pager reports a swiped page a second late. So the position decides.
  const followSwipe = (position: number) => {
    const tab = tabs[Math.round(position)];
    if (!isSwipeReleased.current || !tab || Math.abs(position - Math.round(position)) > 0.05)
      return;
    isSwipeReleased.current = false;
    if (tab !== tabs[index]) select(tab.key);
  };

  const pagerProps = {
    onSwipeStart: () => {
      isSwipeReleased.current = false;
    },
    onSwipeEnd: () => {
      isSwipeReleased.current = true;
    },
    onIndexChange: (next: number) => {
      const tab = tabs[next];
      if (tab) select(tab.key);
    },
  };
  return { index, select, followSwipe, pagerProps };
}
