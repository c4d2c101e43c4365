import { retryWithBackoff } from '../../core/async/retryWithBackoff';
import { store } from '../../core/store';
import { currentSession } from '../http/client';
import { getWallet } from '../wallet';

/**
 * Loads the balances after a payment. Repeats failed requests, since the screen shows the old ones.
 */
export function refreshWallet(): void {
  const session = currentSession();
  retryWithBackoff(async () => session !== currentSession() || store.dispatch(getWallet()), {
    first: 2000,
  });
}
