import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import type { Network } from './types';

export const network: Network = {
  subscribe(report) {
    let isNews = true;
    const listener = addNetworkStateListener(({ isConnected }) => {
      isNews = false;
      report(isConnected ?? null);
    });
    void getNetworkStateAsync()
      .then(({ isConnected }) => isConnected ?? null)
      .catch(() => null)
      .then((isConnected) => isNews && report(isConnected));
    return () => {
      isNews = false;
      listener.remove();
    };
  },
};
