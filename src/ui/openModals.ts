import { createContext, useContext, useEffect, useState, useSyncExternalStore } from 'react';

import { NavigationContext } from '../shell/NavigationService';

/** The window around a component; 0 on the screen itself. */
export const ModalContext = createContext(0);

/** Whether the part of the screen around is put aside. A phone would leave its windows where they are. */
export const OffscreenContext = createContext(false);

/** Each with the screen that it belongs to; without one it lies over the whole app. */
const open = new Map<number, string | undefined>();
const watchers = new Set<() => void>();
const tell = () => watchers.forEach((watcher) => watcher());
let made = 0;

function watch(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

const useScreenKey = () => useContext(NavigationContext)?.state.key;

/** Counts a window among those of its screen for as long as it is mounted. */
export function useRegisterModal(): number {
  const screen = useScreenKey();
  const [window] = useState(() => ++made);
  useEffect(() => {
    open.set(window, screen);
    tell();
    return () => {
      open.delete(window);
      tell();
    };
  }, [window, screen]);
  return window;
}

/** Whether the window around is in view. What is shown in one go with it would come to lie under it. */
export function useIsParentModalOpen(): boolean {
  const around = useContext(ModalContext);
  return useSyncExternalStore(watch, () => around === 0 || open.has(around));
}

/** Whether no other window lies over the component. */
export function useIsFrontmost(): boolean {
  const screen = useScreenKey();
  const around = useContext(ModalContext);
  return useSyncExternalStore(
    watch,
    () =>
      ![...open].some(
        ([window, owner]) => (owner === undefined || owner === screen) && window > around,
      ),
  );
}
