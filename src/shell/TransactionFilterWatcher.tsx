import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../api';
import { appStorage } from '../core/storage/storage';
import type { RootState } from '../core/store';

/** The filters of the transaction history, in the order of their bar. */
export const Filters: readonly string[] = [
  'All',
  'JoinedContest',
  'Won',
  'Deposited',
  'Bonus',
  'Withdrawal',
  'Refunded',
  'Glimmo',
  'TDS Deduction',
];

const PAGE_SIZE = 30;

/** In ms. The first request must not slow the start down. */
const START_DELAY = 1000;

/** Does nothing without a session: the server's 401 would be handled as an expired session. */
async function reloadTransactions(): Promise<void> {
  const accessToken = await appStorage.get('accesstoken');
  if (accessToken) await actions.RefreshTransactionList(0, PAGE_SIZE);
}

/** Renders nothing. Reloads the transaction history when the filter changes. */
export function TransactionFilterWatcher(): null {
  const transactionFilter = useSelector(
    (state: RootState) => state.commonReducer.transactionFilter,
  );
  const isStarted = useRef(false);
  useEffect(() => {
    // Screens that set other values load their list themselves.
    if (!Filters.includes(transactionFilter)) return;
    actions.setIsShowTransitionFilter(false);
    const delay = isStarted.current ? 0 : START_DELAY;
    isStarted.current = true;
    const timer = setTimeout(() => void reloadTransactions().catch(() => {}), delay);
    return () => clearTimeout(timer);
  }, [transactionFilter]);
  return null;
}
