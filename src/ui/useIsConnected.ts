import { useEffect, useState } from 'react';

import { app } from '../platform/app';
import { network } from '../platform/network';

/**
 * Whether what is open can be kept fresh: the phone has a connection and knows of it, and the app is in
 * front. Taken for granted until it tells otherwise. Who comes back to the app has missed as much as who
 * had no connection.
 */
export function useIsConnected(): boolean {
  const [isConnected, setConnected] = useState(true);
  const [isAppActive, setAppActive] = useState(true);
  useEffect(() => network.subscribe((connected) => setConnected(connected === true)), []);
  useEffect(() => app.onStateChange((state) => setAppActive(state === 'active')), []);
  return isConnected && isAppActive;
}
