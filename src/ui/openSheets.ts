import { createContext, useContext, useEffect, useState, useSyncExternalStore } from 'react';

import { NavigationContext } from '../shell/NavigationService';

/** The sheet around a component; 0 on the screen itself. */
export const SheetContext = createContext(0);

/** Each with the screen that it belongs to. */
const open = new Map<number, string | undefined>();
const watchers = new Set<() => void>();
const tell = () => watchers.forEach((watcher) => watcher());
let made = 0;

function watch(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

const useScreenKey = () => useContext(NavigationContext)?.state.key;

/** Counts a sheet among those of its screen for as long as it is mounted. */
export function useOpenSheet(): number {
  const screen = useScreenKey();
  const [sheet] = useState(() => ++made);
  useEffect(() => {
    open.set(sheet, screen);
    tell();
    return () => {
      open.delete(sheet);
      tell();
    };
  }, [sheet, screen]);
  return sheet;
}

/** Whether no sheet of the screen lies over the component. */
export function useIsInFront(): boolean {
  const screen = useScreenKey();
  const around = useContext(SheetContext);
  return useSyncExternalStore(
    watch,
    () => ![...open].some(([sheet, owner]) => owner === screen && sheet > around),
  );
}
