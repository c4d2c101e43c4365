import { retryWithBackoff } from '../core/retryWithBackoff';
import { store } from '../core/store';
import { currentSession } from './http/client';
import { getWallet } from './wallet';

/** Loads the balances after money has moved. What is shown is from before: a failure is not the end of it. */
export function refreshWallet(): void {
  const session = currentSession();
  retryWithBackoff(async () => session !== currentSession() || store.dispatch(getWallet()), {
    first: 2000,
  });
}
