import { askAgain } from '../core/askAgain';
import { store } from '../core/store';
import { currentSession } from './http/client';
import { getWallet } from './wallet';

/** Loads the balances after money has moved. What is shown is from before: a failure is not the end of it. */
export function renewWallet(): void {
  const session = currentSession();
  askAgain(async () => session !== currentSession() || store.dispatch(getWallet()), {
    first: 2000,
  });
}
