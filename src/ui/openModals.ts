import { createContext, useContext, useEffect, useState, useSyncExternalStore } from 'react';

import { NavigationContext } from '../shell/NavigationService';

/** The window around a component; 0 on the screen itself. */
export const ModalContext = createContext(0);

/** Whether the part of the screen around is put aside. A phone would leave its windows where they are. */
export const OffscreenContext = createContext(false);

/** Each with the screen that it belongs to; without one it lies over the whole app. */
const openModals = new Map<number, string | undefined>();
const watchers = new Set<() => void>();
const notify = () => watchers.forEach((watcher) => watcher());
let modalCount = 0;

function watch(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

const useScreenKey = () => useContext(NavigationContext)?.state.key;

/** Counts a window among those of its screen for as long as it is mounted. */
export function useRegisterModal(): number {
  const screen = useScreenKey();
  const [modalId] = useState(() => ++modalCount);
  useEffect(() => {
    openModals.set(modalId, screen);
    notify();
    return () => {
      openModals.delete(modalId);
      notify();
    };
  }, [modalId, screen]);
  return modalId;
}

/** Whether the window around is in view. What is shown in one go with it would come to lie under it. */
export function useIsParentModalOpen(): boolean {
  const parentModal = useContext(ModalContext);
  return useSyncExternalStore(watch, () => parentModal === 0 || openModals.has(parentModal));
}

/** Whether no other window lies over the component. */
export function useIsFrontmost(): boolean {
  const screen = useScreenKey();
  const parentModal = useContext(ModalContext);
  return useSyncExternalStore(
    watch,
    () =>
      ![...openModals].some(
        ([modalId, owner]) => (owner === undefined || owner === screen) && modalId > parentModal,
      ),
  );
}
