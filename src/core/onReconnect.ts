import { network } from '../platform/network';

/** Calls back whenever a connection that was lost is there again, until the answered function is called. */
export function onReconnect(listener: () => void): () => void {
  let isLost = false;
  return network.subscribe((isConnected) => {
    if (isConnected && isLost) listener();
    isLost = isConnected === false;
  });
}
