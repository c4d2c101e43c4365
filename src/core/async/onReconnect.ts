import { network } from '../../platform/network';

/** Calls the listener each time the connection is restored. Returns a function to unsubscribe. */
export function onReconnect(listener: () => void): () => void {
  let wasDisconnected = false;
  return network.subscribe((isConnected) => {
    if (isConnected && wasDisconnected) listener();
    wasDisconnected = isConnected === false;
  });
}
