import { useState, type ReactNode } from 'react';

import { callAllEvents } from '../../../core/analytics';
import { store } from '../../../core/store';
import { Tabs } from '../../../ui/Tabs';

interface ScoreTabsProps {
  /** The titles by the keys of their tabs, from left to right. */
  titles: Readonly<Record<string, string>>;
  /** What analytics call a press on a title. Swiping is not told. */
  getEventName: (key: string) => string;
  /** Pages beside the one in view are there already. */
  renderPage: (key: string, isVisible: boolean) => ReactNode;
}

/** What there is to see of a score, side by side. */
export function ScoreTabs({ titles, getEventName, renderPage }: ScoreTabsProps) {
  const keys = Object.keys(titles);
  const [selectedKey, setSelectedKey] = useState(keys[0]);
  const index = Math.max(
    keys.findIndex((key) => key === selectedKey),
    0,
  );

  const handlePress = (key: string) => {
    callAllEvents(getEventName(key), store.getState().userReducer.userData.id);
    setSelectedKey(key);
  };

  return (
    <Tabs
      tabs={Object.entries(titles).map(([key, title], position) => ({
        key,
        title,
        // What lies further away is given up.
        content: Math.abs(position - index) <= 1 && renderPage(key, position === index),
      }))}
      selected={selectedKey}
      onPress={handlePress}
      onSelect={setSelectedKey}
    />
  );
}
