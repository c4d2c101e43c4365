import { useState, type ReactNode } from 'react';

import { callAllEvents } from '../../../core/analytics';
import { store } from '../../../core/store';
import { Tabs } from '../../../ui/layout/Tabs';

interface ScoreTabsProps {
  /** The tab titles by key, from left to right. */
  titles: Readonly<Record<string, string>>;
  /** The analytics event for a tap on a title. Swipes are not logged. */
  getEventName: (key: string) => string;
  /** The pages beside the visible one are rendered, too. */
  renderPage: (key: string, isVisible: boolean) => ReactNode;
}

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
        content: Math.abs(position - index) <= 1 && renderPage(key, position === index),
      }))}
      selected={selectedKey}
      onPress={handlePress}
      onSelect={setSelectedKey}
    />
  );
}
