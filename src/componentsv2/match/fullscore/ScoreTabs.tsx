import { useState, type ReactNode } from 'react';

import { callAllEvents } from '../../../core/analytics';
import { store } from '../../../core/store';
import { Tabs } from '../../../ui/Tabs';

interface ScoreTabsProps {
  /** The titles by the keys of their tabs, from left to right. */
  titles: Readonly<Record<string, string>>;
  /** What analytics call a press on a title. Swiping is not told. */
  eventOf: (key: string) => string;
  /** Pages beside the one in view are there already. */
  pageOf: (key: string, isInView: boolean) => ReactNode;
}

/** What there is to see of a score, side by side. */
export function ScoreTabs({ titles, eventOf, pageOf }: ScoreTabsProps) {
  const keys = Object.keys(titles);
  const [chosen, setChosen] = useState(keys[0]);
  const index = Math.max(
    keys.findIndex((key) => key === chosen),
    0,
  );

  const press = (key: string) => {
    callAllEvents(eventOf(key), store.getState().userReducer.userData.id);
    setChosen(key);
  };

  return (
    <Tabs
      tabs={Object.entries(titles).map(([key, title], position) => ({
        key,
        title,
        // What lies further away is given up.
        content: Math.abs(position - index) <= 1 && pageOf(key, position === index),
      }))}
      selected={chosen}
      onPress={press}
      onSelect={setChosen}
    />
  );
}
