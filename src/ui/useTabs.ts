import { useRef, useState } from 'react';

import type { TabsProps } from './Tabs';

/** Which tab is in view, and what brings another one there. */
export function useTabs({
  tabs,
  selected,
  onSelect,
}: Pick<TabsProps, 'tabs' | 'selected' | 'onSelect'>) {
  const [own, setOwn] = useState<string>();
  const isLetGo = useRef(false);
  const wanted = selected ?? own;
  const index = Math.max(
    tabs.findIndex(({ key }) => key === wanted),
    0,
  );

  const select = (key: string) => {
    setOwn(key);
    onSelect?.(key);
  };

  // In a browser, the pages themselves tell a second late that another one has been swiped in.
  const followSwipe = (position: number) => {
    const tab = tabs[Math.round(position)];
    if (!isLetGo.current || !tab || Math.abs(position - Math.round(position)) > 0.05) return;
    isLetGo.current = false;
    if (tab !== tabs[index]) select(tab.key);
  };

  const pagerProps = {
    onSwipeStart: () => {
      isLetGo.current = false;
    },
    onSwipeEnd: () => {
      isLetGo.current = true;
    },
    onIndexChange: (next: number) => {
      const tab = tabs[next];
      if (tab) select(tab.key);
    },
  };
  return { index, select, followSwipe, pagerProps };
}
