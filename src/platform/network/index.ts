import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { app } from '../app';
import type { Network } from './types';

/** Android gives an app its connection back a moment after it has come to the front. */
const WAKE_DELAY = 500;

export const network: Network = {
  subscribe(report) {
    let reportCount = 0;
    const notify = (isConnected: boolean | undefined) => {
      reportCount += 1;
      report(isConnected ?? null);
    };
    const checkState = async () => {
      const countBefore = reportCount;
      const { isConnected } = await getNetworkStateAsync().catch(() => ({
        isConnected: undefined,
      }));
      // A change that was told meanwhile is newer.
      if (reportCount === countBefore) notify(isConnected);
    };
    void checkState();
    const listener = addNetworkStateListener(({ isConnected }) => notify(isConnected));

    // An app that sleeps is cut off, and is told of that, but not of the end of it.
    let wakeTimer: ReturnType<typeof setTimeout>;
    const stopAppState = app.onStateChange((state) => {
      clearTimeout(wakeTimer);
      if (state === 'active') wakeTimer = setTimeout(() => void checkState(), WAKE_DELAY);
    });
    return () => {
      reportCount += 1;
      clearTimeout(wakeTimer);
      stopAppState();
      listener.remove();
    };
  },
};
