import { network } from '../platform/network';

/** Calls back whenever a connection that was lost is there again, until the answered function is called. */
export function onReconnect(listener: () => void): () => void {
  let wasDisconnected = false;
  return network.subscribe((isConnected) => {
    if (isConnected && wasDisconnected) listener();
    wasDisconnected = isConnected === false;
  });
}
