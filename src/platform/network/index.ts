import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { app } from '../app';
import type { Network } from './types';

/** Android gives an app its connection back a moment after it has come to the front. */
const WAKING = 500;

export const network: Network = {
  subscribe(report) {
    let news = 0;
    const tell = (isConnected: boolean | undefined) => {
      news += 1;
      report(isConnected ?? null);
    };
    const look = async () => {
      const before = news;
      const { isConnected } = await getNetworkStateAsync().catch(() => ({
        isConnected: undefined,
      }));
      // A change that was told meanwhile is newer.
      if (news === before) tell(isConnected);
    };
    void look();
    const listener = addNetworkStateListener(({ isConnected }) => tell(isConnected));

    // An app that sleeps is cut off, and is told of that, but not of the end of it.
    let waking: ReturnType<typeof setTimeout>;
    const stop = app.onStateChange((state) => {
      clearTimeout(waking);
      if (state === 'active') waking = setTimeout(() => void look(), WAKING);
    });
    return () => {
      news += 1;
      clearTimeout(waking);
      stop();
      listener.remove();
    };
  },
};
