import { useEffect, useState } from 'react';

import { app } from '../../platform/app';
import { network } from '../../platform/network';

/**
 * True if the phone is online and the app is in the foreground, so that open data can be kept up to
 * date. True until the phone reports otherwise.
 */
export function useIsConnected(): boolean {
  const [isConnected, setConnected] = useState(true);
  const [isAppActive, setAppActive] = useState(true);
  useEffect(() => network.subscribe((connected) => setConnected(connected === true)), []);
  useEffect(() => app.onStateChange((state) => setAppActive(state === 'active')), []);
  return isConnected && isAppActive;
}
