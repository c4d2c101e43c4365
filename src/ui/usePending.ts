import { useRef, useState } from 'react';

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
