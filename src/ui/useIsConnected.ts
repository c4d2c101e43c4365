import { useEffect, useState } from 'react';

import { network } from '../platform/network';

/** Whether the phone has a connection and knows of it. Taken for granted until it tells otherwise. */
export function useIsConnected(): boolean {
  const [isConnected, setConnected] = useState(true);
  useEffect(() => network.subscribe((connected) => setConnected(connected === true)), []);
  return isConnected;
}
