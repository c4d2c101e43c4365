import { useRef, useState } from 'react';

import { hideErrorMessage } from '../../api/common';
import { store } from '../../core/store';

/** True while the action is running. Further calls of `start` are ignored until it ends. */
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

/** Like `usePending`, but also hides the error message of the last attempt. */
export const useSubmit = (action: () => unknown) =>
  usePending(() => {
    store.dispatch(hideErrorMessage());
    return action();
  });
