import { useRef, useState } from 'react';

import { hideErrorMessage } from '../api/common';
import { store } from '../core/store';

/** Whether an action is under way, and what starts it: calls that come meanwhile do nothing. */
export function usePending(action?: () => unknown): [isPending: boolean, start: () => void] {
  const [isPending, setPending] = useState(false);
  const isRunning = useRef(false);

  const run = async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    setPending(true);
    try {
      await action?.();
    } finally {
      isRunning.current = false;
      setPending(false);
    }
  };
  return [isPending, () => void run()];
}

/** The same for what is tried until it works: what was said of the last try does not hold for the next one. */
export const useSubmit = (action: () => unknown) =>
  usePending(() => {
    store.dispatch(hideErrorMessage());
    return action();
  });
