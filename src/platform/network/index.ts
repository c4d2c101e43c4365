import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { app } from '../app';
import type { Network } from './types';

/** In ms. Android restores the connection a moment after the app becomes active. */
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
      // Ignores the result if a newer change was reported in the meantime.
      if (reportCount === countBefore) notify(isConnected);
    };
    void checkState();
    const listener = addNetworkStateListener(({ isConnected }) => notify(isConnected));

    // In the background, Android reports the app as offline, but does not report when it is online
    // again.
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
