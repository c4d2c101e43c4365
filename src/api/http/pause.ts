import { backoffDelay } from '../../core/async/backoffDelay';
import { wait } from '../../core/async/wait';
import { network } from '../../platform/network';
import { currentSession, SessionEnded } from './client';
import { interruptibleWait } from './interruptibleWait';

/** In ms. */
const CHECK_INTERVAL = 10_000;

/**
 * Waits for the time in ms, and then until the phone is connected: offline, nothing can be loaded,
 * and the user could not read the result. Throws after a logout, since the next user has nothing to
 * do with it.
 */
export async function pauseUntilConnected(time: number): Promise<void> {
  const session = currentSession();
  let isOffline = false;
  let handleReturn = () => {};
  const stop = network.subscribe((connected) => {
    isOffline = connected === false;
    if (!isOffline) handleReturn();
  });
  await wait(time);
  if (isOffline) await new Promise<void>((resolve) => (handleReturn = resolve));
  stop();
  if (session !== currentSession()) throw new SessionEnded();
}

/**
 * Waits before the next check of a payment, longer after each failed check in a row. Users who come
 * back to the app need not wait.
 */
export async function pauseBeforeCheck(failures: number): Promise<void> {
  const session = currentSession();
  const time = failures > 0 ? backoffDelay(failures, CHECK_INTERVAL) : CHECK_INTERVAL;
  await interruptibleWait(pauseUntilConnected(time));
  if (session !== currentSession()) throw new SessionEnded();
}
