import { createContext, useContext, useEffect, useState, useSyncExternalStore } from 'react';

import { NavigationContext } from '../../shell/NavigationService';

/** The id of the surrounding modal. 0 outside modals. */
export const ModalContext = createContext(0);

/** True inside a hidden `Offscreen`. A phone would keep its modals visible. */
export const OffscreenContext = createContext(false);

/** The open modals with their screens. Modals without a screen are above the whole app. */
const openModals = new Map<number, string | undefined>();
const watchers = new Set<() => void>();
const notify = () => watchers.forEach((watcher) => watcher());
let modalCount = 0;

function watch(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

const useScreenKey = () => useContext(NavigationContext)?.state.key;

/** Registers a modal with its screen while it is mounted. Returns its id. */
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

/**
 * True if the surrounding modal is open. A modal that opens together with its parent would end up
 * behind it.
 */
export function useIsParentModalOpen(): boolean {
  const parentModal = useContext(ModalContext);
  return useSyncExternalStore(watch, () => parentModal === 0 || openModals.has(parentModal));
}

/** True if no modal is above the component. */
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
